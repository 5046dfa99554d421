import { FileLink } from '@app/core';

/** Who waits longer can do without the file: that it is stored is known. */
const WAIT_MS = 60_000;

/** A stored file as if it had been picked here. */
export async function urlToFile({ url, name }: FileLink, defaultType = 'image/jpeg'): Promise<File> {
  const reply = await fetch(url, { signal: AbortSignal.timeout(WAIT_MS) });
  if (!reply.ok) throw new Error(`${name} can't be fetched: ${reply.status}`);
  const body = await reply.blob();
  return new File([body], name, { type: body.type || defaultType });
}
