/** The day that lies this many days from today, as "2026-10-12". */
export function dayFromToday(days: number): string {
  const date = new Date();
  date.setDate(date.getDate() + days);
  return [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
}

/** A time of that day without a zone, as "2026-10-12T09:00:00". */
export const localTime = (days: number, time: string) => `${dayFromToday(days)}T${time}:00`;

/** The same moment with its zone, as "2026-10-12T07:00:00.000Z". */
export const zonedTime = (days: number, time: string) => new Date(localTime(days, time)).toISOString();
