import { Pipe, PipeTransform, inject } from '@angular/core';
import { I18nService } from '../translation/i18n.service';

/** For texts whose placeholder the translation itself doesn't know, such as "{time}". Fills in the first one. */
@Pipe({ name: 'replaceText' })
export class ReplaceTextPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(key: string, placeholder: string, value: number | string): string {
    return this.i18n.translate(key).replace(placeholder, () => `${value}`); // as a function, so that "$&" stays
  }
}
