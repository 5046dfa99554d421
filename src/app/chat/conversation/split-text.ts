import { toPattern } from '@app/core';
import { toAddress } from './attachment-links';

export interface TextPart {
  text: string;
  /** Where a link leads. */
  address?: string;
  isMention?: boolean;
}

// What ends a sentence behind an address isn't part of it.
const ADDRESS = String.raw`(?:https?:\/\/|www\.)[^\s<>"]*[^\s<>"'.,:;!?)\]]`;

/** A message as people read it: its text stays text, only addresses and the names of people meant by it stand out. */
export function splitText(text: string, names: readonly string[]): TextPart[] {
  const longestFirst = [...names].sort((one, other) => other.length - one.length); // one may begin another
  const mentions = longestFirst.map((name) => `@${toPattern(name)}`);
  const pattern = new RegExp(`(${[...mentions, ADDRESS].join('|')})`, 'i');
  return text
    .split(pattern)
    .filter(Boolean)
    .map((part) => {
      if (!pattern.test(part)) return { text: part };
      if (part.startsWith('@')) return { text: part, isMention: true };
      return { text: part, address: toAddress(part) };
    });
}
