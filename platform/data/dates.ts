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

export const hoursAgo = (hours: number) => new Date(Date.now() - hours * 3_600_000).toISOString();

/** A moment on the clock here, as "2026-10-12T09:03:27". */
export const clockTime = (date = new Date()) =>
  new Date(date.getTime() - date.getTimezoneOffset() * 60_000).toISOString().slice(0, 19);

export const minutesLater = (time: string, minutes: number) =>
  clockTime(new Date(new Date(time).getTime() + minutes * 60_000));

/** The app writes some days as "Tue Mar 05 2024". */
export const readDay = (text: string) => clockTime(new Date(text)).slice(0, 10);
