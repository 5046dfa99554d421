/** The trimmed address when it stays inside the app, else null. */
export function sanitizeRedirectUrl(url: unknown): string | null {
  const address = typeof url === 'string' ? url.trim() : '';
  return /^\/(?![/\\])/.test(address) ? address : null;
}
