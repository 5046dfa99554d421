import { environment } from './environment';

/** What may leave the app of a page's address: the rest can tell whom it is about, or open something. */
export const withoutQuery = (address: string) => address.replace(/[?#].*/s, '');

/** Whether an address lies at or below a base address. An empty setting is the base of nothing. */
export function isAddressBelow(address: string, base: string): boolean {
  if (!base || !address.startsWith(base)) return false;
  return base.endsWith('/') || /^([/?#]|$)/.test(address.slice(base.length));
}

/** Whether an address belongs to the GIF service, whose pictures have hosts of their own. */
export const isGifAddress = (address: string): boolean =>
  isAddressBelow(address, environment.giphlyApiEndpoint) ||
  /^https?:\/\/([\w-]+\.)*giphy\.com([/?#]|$)/.test(address);
