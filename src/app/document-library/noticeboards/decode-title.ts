/** It was encoded once more than addresses need. One that somebody has typed may not be. */
export function decodeTitle(title = ''): string {
  try {
    return decodeURIComponent(title);
  } catch {
    return title;
  }
}
