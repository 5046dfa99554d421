import { EMAIL_ADDRESS } from '../mentions/delete-at-symbol.pipe';

const AT_SYMBOL_OR_ADDRESS = new RegExp(`${EMAIL_ADDRESS.source}|@`, 'gi');

/** Shows mentions, and whatever else is bold, without the "@" of names. */
export const replaceAtSymbol = (markup: string): string =>
  markup.replace(
    /(<strong(?:\s[^<>]*)?>)((?:(?!<strong\b).)*?)(?=<\/strong>)/gi,
    (_, tag: string, text: string) => {
      return tag + text.replace(AT_SYMBOL_OR_ADDRESS, (found) => (found === '@' ? '' : found));
    },
  );

/** Has every link open beside the app. */
export const updateAnchors = (markup: string): string =>
  markup.replace(
    /<a\s(?:[^<>]*?\s)?href=(?:"([^"]*)"|'([^']*)')/gi,
    (_, inDoubleQuotes?: string, inQuotes?: string) => {
      const address = (inDoubleQuotes ?? inQuotes ?? '').replaceAll('"', '&quot;');
      return `<a href="${address}" target="_blank" rel="noopener noreferrer nofollow"`;
    },
  );
