/** One language: a flat table from dotted keys to texts. */
export type TextTable = Record<string, string>;

/** English is a plain file, so that the page shell can ask for it before any script has run. */
const BUNDLES: Record<string, () => Promise<TextTable>> = {
  en: () => fetchTable('assets/i18n/en.json'),
};

export async function fetchTexts(language: string): Promise<TextTable> {
  const bundle = BUNDLES[language];
  if (!bundle) throw new Error(`There are no texts in "${language}".`);
  return bundle();
}

async function fetchTable(address: string): Promise<TextTable> {
  const reply = await fetch(address);
  if (!reply.ok) throw new Error(`${address}: ${reply.status}`);
  return (await reply.json()) as TextTable;
}
