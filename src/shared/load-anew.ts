declare global {
  /**
   * Of `src/page-renewal.js`: fetches the scripts and texts anew in whose place the browser has kept a page of the app.
   * Yields whether there were any; what is open has to be loaded anew then.
   */
  var replacePages: (() => Promise<boolean>) | undefined;
}

/** A dead connection would keep the user waiting for minutes. */
const WAIT_MS = 10_000;

/**
 * Loads a page of the app anew, this one unless told otherwise. Yields false without a connection: the browser would put
 * a page of its own there, and nothing leads back from that in a phone's web view.
 */
export async function loadAnew(address?: string): Promise<boolean> {
  const options: RequestInit = { cache: 'reload', signal: AbortSignal.timeout(WAIT_MS) };
  try {
    await Promise.all([fetch(address ?? location.href, options), globalThis.replacePages?.()]);
  } catch {
    return false;
  }
  if (address) location.assign(address);
  else location.reload();
  return true;
}

const PAUSE_MS = 2000;

/** For a page that must not go on as it is. Never completes: it waits for a connection, then a new page takes its place. */
export async function loadAnewAtLast(address?: string): Promise<never> {
  while (!(await loadAnew(address))) await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
  return new Promise(() => undefined);
}
