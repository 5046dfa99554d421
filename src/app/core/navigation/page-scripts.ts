import { pause } from '../device/when-idle';

/** The build has listed in the page shell which scripts each page needs. */
export function findPageScripts(page: string): HTMLLinkElement[] {
  const list = document.querySelector<HTMLTemplateElement>('#page-scripts');
  return [...(list?.content.querySelectorAll<HTMLLinkElement>(`[data-pages~="${CSS.escape(page)}"]`) ?? [])];
}

/** Asks for all scripts of an address now. The router would ask for a page's own when it has read its area's. */
export async function preloadPage(url: string): Promise<void> {
  const [path = ''] = url.split(/[?#]/);
  for (const link of findPageScripts(path.replace(/\/\d.*/, '/:id'))) {
    await pause(); // a request costs a slow phone some milliseconds
    document.head.append(link);
  }
}
