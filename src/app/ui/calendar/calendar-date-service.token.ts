import { InjectionToken } from '@angular/core';

/** What a calendar needs to make its day the one that the whole app shows. */
export interface SelectedDateEntry {
  setSelectedDate(date: Date): void;
}

/** Elsewhere a calendar's day is its own affair. */
export const CALENDAR_DATE_SERVICE_TOKEN = new InjectionToken<SelectedDateEntry>(
  'CALENDAR_DATE_SERVICE_TOKEN',
  { factory: () => ({ setSelectedDate: () => undefined }) },
);
