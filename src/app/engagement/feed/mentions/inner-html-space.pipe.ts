import { Pipe, PipeTransform } from '@angular/core';

/** Keeps the space after a tag when the text is inserted as markup. */
@Pipe({ name: 'innerHtmlSpace' })
export class InnerHtmlSpacePipe implements PipeTransform {
  transform(text?: string | null): string {
    return text?.replace(/>\s+/g, '>&nbsp;') ?? '';
  }
}
