import { toPattern } from '@app/core';

export interface MarkedPart {
  text: string;
  isMatch: boolean;
}

/** How much of a text may stand before the first match, and how much is left of what is longer. */
const LONGEST_START = 15;
const KEPT_START = 14;

/** A text around what was searched for, in parts: whatever people have written stays text. */
export function markTerm(text = '', term = ''): MarkedPart[] {
  const [start, ...others] = term ? text.split(new RegExp(`(${toPattern(term)})`, 'gi')) : [text];
  const isCut = !!others.length && start.length > LONGEST_START;
  return [isCut ? `...${start.slice(-KEPT_START)}` : start, ...others]
    .map((part, index) => ({ text: part, isMatch: index % 2 === 1 }))
    .filter((part) => part.text);
}
