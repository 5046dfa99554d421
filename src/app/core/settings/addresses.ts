import { environment } from './environment';

/** What may leave the app of a page's address: the rest can tell whom it is about, or open something. */
export const withoutQuery = (address: string) => address.replace(/[?#].*/s, '');

/** Whether a request to an address goes to a base address, or below it. An empty setting is the base of nothing. */
export function isAddressBelow(address: string, base: string): boolean {
  if (!base) return false;
  try {
    const [target, root] = [address, base].map((text) => new URL(text, document.baseURI));
    return target.origin === root.origin && addSlash(target.pathname).startsWith(addSlash(root.pathname));
  } catch {
    return false; // no address at all
  }
}

const addSlash = (path: string) => path.replace(/\/?$/, '/');

/** Whether an address belongs to the GIF service, whose pictures have hosts of their own. */
export const isGifAddress = (address: string): boolean =>
  isAddressBelow(address, environment.giphlyApiEndpoint) ||
  /^https?:\/\/([\w-]+\.)*giphy\.com([/?#]|$)/.test(address);
