/** A dead connection would keep the user waiting for minutes. */
const WAIT_MS = 10_000;

/**
 * Loads a page of the app anew, this one unless told otherwise. Yields false without a connection: the browser would put
 * a page of its own there, and nothing leads back from that in a phone's web view.
 */
export async function loadAnew(address?: string): Promise<boolean> {
  try {
    await fetch(address ?? location.href, { cache: 'reload', signal: AbortSignal.timeout(WAIT_MS) });
  } catch {
    return false;
  }
  if (address) location.assign(address);
  else location.reload();
  return true;
}
