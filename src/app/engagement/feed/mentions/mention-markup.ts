import { toPattern } from '@app/core';
import { MentionFieldConfig } from '@app/ui';
import { CompanyUser } from '@app/widgets';

/** A colleague whom a text mentions. */
export interface MentionedEmployee {
  employee: Pick<CompanyUser, 'id' | 'name'>;
  /** What was typed when the colleague was chosen; of a stored mention all that it shows, with the "@". */
  searchTerm: string;
}

export interface MentionContent {
  /** Markup. */
  content: string;
  mentionedEmployeeIds: number[];
}

/** Without these tags a stored text reads as it was typed. */
export const STRONG_TAG_REGEX = /<\/?strong(?:\s[^<>]*)?>/gi;

/** The service suggests the colleagues, and has searched them already. */
export const createMentionConfig = (dropUp: boolean): MentionFieldConfig<CompanyUser> => ({
  items: [],
  triggerChar: '@',
  labelKey: 'name',
  maxItems: 10,
  disableSearch: true,
  allowSpace: false,
  dropUp,
});

/** A mention as services store it. */
export const buildMentionMarkup = (employeeId: number, label: string): string =>
  `<strong class="mention" data-mention-id="${employeeId}">${label}</strong>`;

/** The mentions in a stored text. */
export function parseMentions(text?: string | null): MentionedEmployee[] {
  const mentions = (text ?? '').matchAll(/data-mention-id=["']?(\d+)["']?>(@[^]*?)<\//gi);
  return [...mentions].map(([, id, label]) => ({
    employee: { id: Number(id), name: label.replace('@', '') },
    searchTerm: label,
  }));
}

/** Makes mentions of the names in a text, and tells whose they are. */
export function buildMentionContent(
  mentioned: readonly MentionedEmployee[] = [],
  text = '',
  { triggerChar = '@' }: MentionFieldConfig = {},
): MentionContent {
  const labelOf = ({ employee }: MentionedEmployee) => triggerChar + employee.name;
  const labels = new Map(mentioned.map((mention) => [labelOf(mention), mention.employee]));
  // Whoever isn't there by name may be there by what was typed for it, as a word of its own.
  const words = new Map(
    mentioned
      .filter((mention) => mention.searchTerm && !text.includes(labelOf(mention)))
      .map(({ employee, searchTerm }) => [triggerChar + searchTerm, employee]),
  );
  const patterns = [
    ...[...labels.keys()].sort((one, other) => other.length - one.length).map(toPattern), // one may begin another
    ...[...words.keys()].map((word) => `(?<!\\S)${toPattern(word)}(?!\\S)`),
  ];
  if (!patterns.length) return { content: text, mentionedEmployeeIds: [] };

  const foundIds = new Set<number>();
  const content = text.replace(new RegExp(patterns.join('|'), 'g'), (found) => {
    const { id, name } = labels.get(found) ?? words.get(found)!;
    foundIds.add(id);
    return buildMentionMarkup(id, triggerChar + name);
  });
  const ids = mentioned.map(({ employee }) => employee.id);
  return { content, mentionedEmployeeIds: ids.filter((id) => foundIds.has(id)) };
}
