import { CompanyUser } from '@app/widgets';
import {
  MentionContent,
  MentionedEmployee,
  STRONG_TAG_REGEX,
  buildMentionContent,
  parseMentions,
} from './mention-markup';

/** Knows who is meant by the names in one text, which its field shows without markup. */
export class MentionMemory {
  /** By their numbers, those who were chosen while the text was written. */
  readonly chosen = new Map<number, MentionedEmployee>();
  private storedMentions: MentionedEmployee[] = [];
  private storedText = '';

  /** Takes a text that is to be edited, and gives it as its author typed it. */
  readStoredText(text: string): string {
    this.storedText = text;
    this.storedMentions = parseMentions(text);
    return withoutMarkup(text);
  }

  choose(employee: CompanyUser, searchTerm: string): void {
    this.chosen.set(employee.id, { employee, searchTerm });
  }

  buildContent(text: string): MentionContent {
    const known = this.storedMentions.filter(({ employee }) => !this.chosen.has(employee.id));
    const mentions = buildMentionContent([...known, ...this.chosen.values()], text);
    // Rich text keeps its bold type when only something beside it was edited.
    return text === withoutMarkup(this.storedText) ? { ...mentions, content: this.storedText } : mentions;
  }
}

/** As its author typed it. */
export const withoutMarkup = (text: string): string => text.replace(STRONG_TAG_REGEX, '');
