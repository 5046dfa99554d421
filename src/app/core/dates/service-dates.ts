import { formatDate } from '@angular/common';

// Dates as the services want them. They read UTC, but mean the day and the time on the employee's clock.

/** The day on the calendar, such as "2024-05-01". */
export function toLocalIsoDate(date: Date | string): string {
  return formatDate(date, 'yyyy-MM-dd', 'en');
}

export function toUtcMidnight(date: Date | string): Date {
  return new Date(`${toLocalIsoDate(date)}T00:00Z`);
}

/** Written as UTC, the result shows the time on the clock here. */
export function withoutTimezoneOffset(date: Date | string): Date {
  return new Date(formatDate(date, "yyyy-MM-dd'T'HH:mm:ss.SSS'Z'", 'en'));
}
