import { Pipe, PipeTransform, inject } from '@angular/core';
import { I18nService } from './i18n.service';

/** The text of a key, with the colon that leads to what it names: "Author:". */
@Pipe({ name: 'caption' })
export class CaptionPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);

  transform(key: string): string {
    return this.i18n.caption(key);
  }
}
