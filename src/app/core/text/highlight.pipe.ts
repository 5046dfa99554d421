import { Pipe, PipeTransform } from '@angular/core';
import { toPattern } from './search-text';

/** Markup in which every occurrence of a search term stands out. The text's own characters stay text. */
@Pipe({ name: 'highlight' })
export class HighlightPipe implements PipeTransform {
  transform(text: string, term?: string | null): string {
    if (!term) return escapeMarkup(text);
    return text
      .split(new RegExp(`(${toPattern(term)})`, 'giu'))
      .map(escapeMarkup)
      .map((part, index) => (index % 2 ? `<span class="highlighted-text">${part}</span>` : part)) // matches are odd
      .join('');
  }
}

const escapeMarkup = (text: string): string =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);
