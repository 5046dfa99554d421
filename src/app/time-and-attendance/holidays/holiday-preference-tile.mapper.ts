import { Injectable, inject } from '@angular/core';
import { I18nService, Mapper, datesBetween, isBeforeToday, readDate } from '@app/core';
import { BadgeType } from '@app/ui';
import { CALENDAR_COLORS, CalendarTile } from '../calendar/calendar-tile';
import { MapperUtils } from '../mapper-utils';
import { HolidayPreference } from './holiday-preferences.mapper';

@Injectable({ providedIn: 'root' })
export class HolidayPreferenceTileMapper implements Mapper<
  readonly HolidayPreference[] | null,
  CalendarTile[]
> {
  private readonly i18n = inject(I18nService);
  private readonly mapperUtils = inject(MapperUtils);

  map(preferences: readonly HolidayPreference[] | null): CalendarTile[] {
    return (preferences ?? []).map((preference) => this.mapPreference(preference));
  }

  private mapPreference(preference: HolidayPreference): CalendarTile {
    const { confirmed, daysOfDifference, id } = preference;
    const [start, end] = [preference.startDate, preference.endDate].map((date) => readDate(date)!);
    const isAnswered = confirmed !== undefined;
    const answeredState = confirmed ? BadgeType.Viewed : BadgeType.MarkAsReviewed;
    return {
      type: 'holidays',
      id,
      title: this.i18n.translate('kiv-staff.holidays'),
      icon: 'holidays-on',
      businessDate: start.toDateString(),
      dueDate: end,
      time: [start, end].map((day) => this.mapperUtils.transformToDate(day, 'shortWeekDay')).join(' - '),
      duration: this.getDuration(isAnswered ? datesBetween(end, start).length : daysOfDifference),
      borderedColor: CALENDAR_COLORS.base300,
      bGColor: CALENDAR_COLORS.base50,
      preference: true,
      state: isAnswered ? answeredState : BadgeType.PendingShift,
      acceptedState: isAnswered ? BadgeType.Accepted : BadgeType.None,
      disabled: isBeforeToday(start),
      preferencesData: preference,
    };
  }

  private getDuration(days: number): string {
    const duration = this.i18n.count(days, 'common.day', 'common.days');
    return this.i18n.getCurrentCulture() === 'en' ? duration.toLowerCase() : duration;
  }
}
