/** Begins with a host that has a dot in it. To try each of its dots would take half a minute with a long text. */
const HOST_FIRST = /^(?=[^\s/?#:@]+\.[^\s/?#:@])[^\s/?#:@]+(:\d+)?([/?#]|$)/;

/** People leave out the beginning of an address. As a link it would lead to a page of the app. */
export const completeAddress = (address: string): string =>
  HOST_FIRST.test(address) ? `https://${address}` : address;

/** The address as every browser reads it. Throws when it is none of a web page: others could run scripts here. */
export function readWebAddress(address: string | null | undefined): string {
  const { href, protocol } = new URL(completeAddress(address ?? ''));
  if (!/^https?:$/.test(protocol)) throw new Error('Not the address of a web page');
  return href;
}
