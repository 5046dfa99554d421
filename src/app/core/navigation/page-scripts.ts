import { pause } from '../device/when-idle';

declare global {
  /** Of `src/first-page.js`: the build has listed in the page shell which scripts each page needs. */
  var findPageScripts: ((address: string) => HTMLLinkElement[]) | undefined;
}

/** Asks for all scripts of an address now. The router would ask for a page's own when it has read its area's. */
export async function preloadPage(url: string): Promise<void> {
  const [path = ''] = url.split(/[?#]/);
  for (const link of globalThis.findPageScripts?.(path) ?? []) {
    await pause(); // a request costs a slow phone some milliseconds
    document.head.append(link);
  }
}
