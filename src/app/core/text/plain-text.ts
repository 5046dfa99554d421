const BLOCK_TAG = /<(?=\/?(?:p|div|li|br|tr|td|h\d)\b)/gi;

/** What somebody reads of a text with markup, in one line. */
export function toPlainText(markup: string): string {
  const spaced = markup.replace(BLOCK_TAG, ' <'); // or the last word of a paragraph would touch the next one
  return new DOMParser().parseFromString(spaced, 'text/html').body.textContent.replace(/\s+/g, ' ').trim();
}
