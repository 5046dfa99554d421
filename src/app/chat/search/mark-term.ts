export interface MarkedPart {
  text: string;
  isMatch: boolean;
}

/** How much of a text may stand before the first match, and how much is left of what is longer. */
const LONGEST_START = 15;
const KEPT_START = 14;

/** A text around what was searched for, in parts: whatever people have written stays text. */
export function markTerm(text = '', term = ''): MarkedPart[] {
  const literal = term.replace(/[.*+?^${}()|[\]\\]/g, String.raw`\$&`);
  const pattern = new RegExp(`(${literal})`, 'gi');
  const start = literal ? text.search(pattern) : -1;
  const shown = start > LONGEST_START ? `...${text.slice(start - KEPT_START)}` : text;
  if (!literal) return [{ text: shown, isMatch: false }];
  return shown
    .split(pattern)
    .map((part, index) => ({ text: part, isMatch: index % 2 === 1 }))
    .filter((part) => part.text);
}
