import { startOfDay } from './days';
import { readDate } from './read-date';

/** A date from a service of which only the day counts, such as the one that something is due. */
export function readDay(text: string | null | undefined): Date | null {
  const date = readDate(text);
  return date && startOfDay(date);
}

export function isBeforeToday(date: Date | null | undefined): boolean {
  return !!date && date < startOfDay(new Date());
}
