/** One language: a flat table from dotted keys to texts. */
export type TextTable = Record<string, string>;

/** Plain files, so that the page shell can ask for the English ones before any script has run. */
export async function fetchTexts(language: string): Promise<TextTable> {
  const address = `assets/i18n/${language}.json`;
  const reply = await fetch(address);
  if (!reply.ok) throw new Error(`${address}: ${reply.status}`);
  return (await reply.json()) as TextTable;
}
