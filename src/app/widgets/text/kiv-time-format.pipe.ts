import { Pipe, PipeTransform, inject } from '@angular/core';
import { I18nService } from '@app/core';

/** Seconds as hours and minutes: "-1h 15min". Days stay hours. */
@Pipe({ name: 'kivTimeFormat' })
export class KivTimeFormatPipe implements PipeTransform {
  private readonly i18n = inject(I18nService);
  private readonly texts = new Map<number, string>();

  transform(seconds: number | null | undefined): string | null {
    if (typeof seconds !== 'number' || !isFinite(seconds)) return null;
    const text = this.texts.get(seconds) ?? this.format(seconds);
    this.texts.set(seconds, text);
    return text;
  }

  private format(seconds: number): string {
    const minutes = Math.round(Math.abs(seconds) / 60);
    const sign = seconds < 0 && minutes > 0 ? '-' : '';
    const parameters = { hours: Math.floor(minutes / 60), minutes: minutes % 60 };
    return sign + this.i18n.translate('kiv-staff.worked-time.formatted', parameters);
  }
}
