import { Pipe, PipeTransform } from '@angular/core';

/** From the last letter before the "@" on: to begin at each of the others would take minutes with a long text. */
export const EMAIL_ADDRESS = /\w[.%+-]*@[a-z\d.-]+\.[a-z]{2,}\b/i;

/** The "@" before a name, which begins with any letter. */
const MENTION_SIGN = /@(?=[\p{L}\p{M}]+(?![\p{L}\p{M}\p{N}_]))/gu;

/** Shows mentions by their names alone, and leaves e-mail addresses as they are. */
@Pipe({ name: 'deleteAtSymbol' })
export class DeleteAtSymbolPipe implements PipeTransform {
  transform(text: string): string {
    const words = text?.match(/\S+/g);
    if (!words) return text;
    return words.map((word) => (EMAIL_ADDRESS.test(word) ? word : word.replace(MENTION_SIGN, ''))).join(' ');
  }
}
