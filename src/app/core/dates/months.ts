import { endOfDay, startOfDay } from './days';

export function startOfMonth(date: Date): Date {
  return startOfDay(setDayOfMonth(date, 1));
}

export function endOfMonth(date: Date): Date {
  return endOfDay(setDayOfMonth(date, daysInMonth(date)));
}

export function daysInMonth(date: Date): number {
  return setDayOfMonth(addMonths(date, 1), 0).getDate();
}

export function daysLeftInMonth(date: Date): number {
  return daysInMonth(date) - date.getDate();
}

/** Days beyond the month roll over: 0 is the last day of the month before. */
export function setDayOfMonth(date: Date, day: number): Date {
  const moved = new Date(date);
  moved.setDate(day);
  return moved;
}

/** The first day of the month that many months away, so that a 31st never skips a short month. */
export function addMonths(date: Date, count: number): Date {
  const moved = new Date(date);
  moved.setMonth(date.getMonth() + count, 1);
  return moved;
}

/** The same day of the other month, or its last one where the month is too short. */
export function sameDayOfMonth(date: Date, month: Date): Date {
  return setDayOfMonth(month, Math.min(date.getDate(), daysInMonth(month)));
}

export function daysOfMonth(date: Date): Date[] {
  return Array.from({ length: daysInMonth(date) }, (_, index) => setDayOfMonth(date, index + 1));
}

export function isSameMonth(first: Date, second: Date): boolean {
  return first.getMonth() === second.getMonth() && first.getFullYear() === second.getFullYear();
}
