import { clockTime, dayFromToday, localTime } from './dates.ts';

/** Days off that people ask for, in the words of the time-and-attendance service. */
export interface Preference {
  Id: number;
  ActivePeriodId: number;
  StartDate: string;
  EndDate: string;
  DaysDifference: number;
  /** Missing until somebody has agreed; then whether the person has seen it. */
  Confirmed?: boolean;
}

/** Periods run from April to March. */
const periodFrom = (year: number, isCurrent: boolean) => ({
  StartPeriod: `${year}-04-01T00:00:00`,
  EndPeriod: `${year + 1}-03-31T00:00:00`,
  Current: isCurrent,
});

export const ACTIVE_PERIOD = 7;

export function holidayPeriods() {
  const [year, month] = dayFromToday(0).split('-').map(Number) as [number, number];
  const start = month < 4 ? year - 1 : year;
  const opened = month === 3 ? [periodFrom(start + 1, false)] : []; // a month ahead, or its last day would offer none
  return [...opened, periodFrom(start, true), periodFrom(start - 1, false)];
}

const preference = (id: number, from: number, to: number, Confirmed?: boolean): Preference => ({
  Id: id,
  ActivePeriodId: ACTIVE_PERIOD,
  StartDate: localTime(from, '00:00'),
  EndDate: localTime(to, '00:00'),
  DaysDifference: to - from + 1,
  ...(Confirmed !== undefined && { Confirmed }),
});

export const preferences = () => [
  preference(71, -40, -34, true),
  preference(72, 14, 18, false),
  preference(73, 30, 31),
  preference(74, -20, -20),
];

export const isGranted = ({ Confirmed }: Preference) => Confirmed !== undefined;

export function daysOf({ StartDate, EndDate }: Pick<Preference, 'StartDate' | 'EndDate'>): string[] {
  const days: string[] = [];
  const date = new Date(StartDate);
  for (; date <= new Date(EndDate); date.setDate(date.getDate() + 1)) {
    days.push(clockTime(date).slice(0, 10));
  }
  return days;
}

/** How many days people have each period. */
export const ACCRUED_DAYS = 23;
