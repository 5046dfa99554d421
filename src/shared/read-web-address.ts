/** The address as every browser reads it. Throws when it is none of a web page: others could run scripts here. */
export function readWebAddress(address: string | null | undefined): string {
  const { href, protocol } = new URL(address ?? '');
  if (!/^https?:$/.test(protocol)) throw new Error('Not the address of a web page');
  return href;
}
