import { formatDate } from '@angular/common';

// Days are counted on the calendar and never as 24 hours, so a change of the clocks shifts nothing.

export function startOfDay(date: Date): Date {
  const start = new Date(date);
  start.setHours(0, 0, 0, 0);
  return start;
}

export const dateAtMidnight = startOfDay;

/** The last second of the day. A text without a time, such as "2024-05-01", means that day here. */
export function endOfDay(date: Date | string): Date {
  return new Date(formatDate(date, "yyyy-MM-dd'T'23:59:59", 'en'));
}

export function addDays(date: Date, count: number): Date {
  const moved = new Date(date);
  moved.setDate(date.getDate() + count);
  return moved;
}

export function subtractDays(date: Date, count: number): Date {
  return addDays(date, -count);
}

/** Monday to Sunday of the week that holds the date. */
export function weekDays(date: Date): Date[] {
  const daysSinceMonday = (date.getDay() + 6) % 7;
  return Array.from({ length: 7 }, (_, index) => addDays(date, index - daysSinceMonday));
}

/** The start, then the same time on each following day up to the end. Mind the order: the end comes first. */
export function datesBetween(end: Date, start: Date): Date[] {
  const dates: Date[] = [];
  for (let date = start; date <= end; date = addDays(start, dates.length)) dates.push(date);
  return dates;
}

export function isSameDay(first: Date, second: Date): boolean {
  return isSameDateString(first, second);
}

/** The same day, or no date on either side. */
export function isSameDateString(first?: Date | null, second?: Date | null): boolean {
  return first?.toDateString() === second?.toDateString();
}

export function isInWeekOf(date: Date, reference: Date): boolean {
  return weekDays(reference).some((day) => isSameDay(day, date));
}

/** Whether the date lies on the first day, the last day or one between them, at any time. */
export function isDayInRange(date: Date, from: Date, to: Date): boolean {
  const day = startOfDay(date);
  return startOfDay(from) <= day && day <= startOfDay(to);
}

/** The short names of the weekdays, Sunday first. */
export function abbreviatedDayNames(language: string): string[] {
  const sunday = new Date(2024, 8, 1);
  return Array.from({ length: 7 }, (_, index) => formatDate(addDays(sunday, index), 'EEE', language));
}

/** Tiles show the time of every dated item, even at midnight. */
export const hasTimePart: (start?: Date | null, end?: Date | null) => boolean = () => true;
