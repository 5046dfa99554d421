/** One language: a flat table from dotted keys to texts. */
export type TextTable = Record<string, string>;

/**
 * Plain files, so that the page shell can ask for the English ones before any script has run. The others lie beside
 * them and carry the same version in their names.
 */
export async function fetchTexts(language: string): Promise<TextTable> {
  const english = document.querySelector('link[as="fetch"]')?.getAttribute('href') ?? 'assets/i18n/en.json';
  const address = english.replace('/en', `/${language}`);
  const ask = async (cache: RequestCache) => {
    const reply = await fetch(address, { cache });
    if (!reply.ok) throw new Error(`${address}: ${reply.status}`);
    return (await reply.json()) as TextTable;
  };
  // The browser may have kept a page of the app in their place (`src/page-renewal.js`).
  return ask('default').catch(() => ask('reload'));
}
