/**
 * The end of a mention's opening tag with the "@" before the name. Names begin with any letter, and `\w` alone
 * knows those of English only.
 */
export const MENTION_PREFIX_REGEX = />@(?=[\wÀ-\uffff])/;

/** Finds what was typed for a mention, with the punctuation around it. The term begins with the "@". */
export const mentionSearchPattern = (term: string): string => `[^\\w\\s]*\\${term}\\b[^\\w\\s]*`;
