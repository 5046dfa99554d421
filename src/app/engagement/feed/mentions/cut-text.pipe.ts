import { Pipe, PipeTransform } from '@angular/core';
import { mentionSearchPattern } from './mention-patterns';

/** Cuts a mention, or what the pattern finds instead, out of a text. Gives the rest, or else the cut piece. */
@Pipe({ name: 'cutText' })
export class CutTextPipe implements PipeTransform {
  transform(
    text: string,
    term?: string | boolean | null,
    remove = false,
    replacement = '',
    pattern?: RegExp,
  ): string {
    if (!text || !term) return text;
    const matches = new RegExp(pattern ?? mentionSearchPattern(`${term}`), 'gim');
    return remove ? text.replace(matches, () => replacement) : (text.match(matches)?.[0] ?? '');
  }
}
