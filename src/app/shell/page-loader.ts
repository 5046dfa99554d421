// The page shell in `index.html` covers the app until there is a page to see.
const findPageLoader = () => document.querySelector('.page-loader');

export function removePageLoader(): void {
  findPageLoader()?.remove();
}

/** Tells that there will be no page, and offers to try again. */
export async function showStartFailure(): Promise<void> {
  const pageLoader = findPageLoader();
  if (pageLoader && (await globalThis.replacePages?.())) location.reload();
  else pageLoader?.classList.add('page-loader--failed');
}
