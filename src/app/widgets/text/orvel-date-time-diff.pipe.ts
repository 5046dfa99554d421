import { Pipe, PipeTransform, inject } from '@angular/core';
import { DateFormat, I18nService, OrvelDatePipe, PresentDayService } from '@app/core';

/** How long ago something happened: "just now", "5 minutes", "2 hours"; the date after a day. It follows the clock. */
@Pipe({ name: 'orvelDateTimeDiff', pure: false })
export class OrvelDateTimeDiffPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);
  private readonly datePipe = inject(OrvelDatePipe);
  private readonly now = inject(PresentDayService).now;

  transform(value: Date | string | number | null | undefined, format: DateFormat = 'long'): string | null {
    if (!value) return null;

    const minutes = Math.floor((this.now().getTime() - new Date(value).getTime()) / 60_000);
    const hours = Math.floor(minutes / 60);
    if (minutes < 1) return this.i18n.translate('common.just-now');
    if (hours < 1) return this.i18n.count(minutes, 'common.minute', 'common.minutes');
    if (hours < 24) return this.i18n.count(hours, 'common.hour', 'common.hours');
    return this.datePipe.transform(value, format);
  }
}
