import {
  addMonths,
  compareDates,
  datesBetween,
  daysOfMonth,
  endOfDay,
  endOfMonth,
  isDayInRange,
  readDate,
  startOfDay,
  startOfMonth,
  weekDays,
} from '@app/core';
import { Tile } from '@app/tiles';
import { CalendarTile } from '../calendar/calendar-tile';
import { HolidayPreferences } from '../holidays/holiday-preferences.mapper';

/** Something that the employee has to do or attend. */
export interface ScheduleEntry extends Tile {
  /** Set for what comes from the shift plan. */
  calendarTile?: CalendarTile;
}

export interface ScheduleDay {
  date: Date;
  isHoliday: boolean;
  /** Whether it is a day off and no holiday. */
  nonWorking: boolean;
  eventTiles: ScheduleEntry[];
}

/** What the days get their colours from. */
export interface ScheduleHolidays {
  preferences: HolidayPreferences | null;
  daysOff: CalendarTile[];
  absenceVacations: CalendarTile[];
}

/** The days of five months, with the date's month in the middle. */
export function buildSchedule(
  date: Date,
  entries: readonly ScheduleEntry[],
  holidays: ScheduleHolidays | null,
): ScheduleDay[] {
  const month = startOfMonth(date);
  const dates = [-2, -1, 0, 1, 2].flatMap((count) => daysOfMonth(addMonths(month, count)));
  const holidayKeys = new Set(holidayDates(holidays).map(keyOf));
  const dayOffKeys = new Set(dueDates(holidays?.daysOff).map(keyOf));
  const days = new Map(
    dates.map((day): [string, ScheduleDay] => {
      const isHoliday = holidayKeys.has(keyOf(day));
      const nonWorking = !isHoliday && dayOffKeys.has(keyOf(day));
      return [keyOf(day), { date: day, isHoliday, nonWorking, eventTiles: [] }];
    }),
  );
  for (const entry of entries.toSorted(compareStarts)) {
    for (const day of datesOf(entry, dates[0], dates[dates.length - 1])) {
      days.get(keyOf(day))?.eventTiles.push(entry);
    }
  }
  return [...days.values()];
}

/** The whole weeks, from Monday to Sunday, that the date's month lies in. */
export function weeksOfMonth(schedule: readonly ScheduleDay[], date: Date): ScheduleDay[] {
  const [firstDay] = weekDays(startOfMonth(date));
  const lastDay = weekDays(endOfMonth(date))[6];
  return schedule.filter((day) => isDayInRange(day.date, firstDay, lastDay));
}

/** The days that calendars mark. The last day of a session counts when this one still goes on at the hour it began. */
export function getTileEvents(entries: readonly ScheduleEntry[]): Date[] {
  return entries.flatMap(({ type, dueDate, extras }) => {
    if (type !== 'training-session') return dueDate ? startOfDay(dueDate) : [];
    return extras?.startDate && extras.endDate ? datesBetween(extras.endDate, extras.startDate) : [];
  });
}

/** Whether it is under way. On a day to come it isn't yet. */
export function isInProgress({ extras }: Pick<ScheduleEntry, 'extras'>, day = new Date()): boolean {
  const now = new Date();
  if (!extras?.startDate || !extras.endDate || day > endOfDay(now)) return false;
  return extras.startDate <= now && now <= extras.endDate;
}

const keyOf = (date: Date) => date.toDateString();

/** Those without a start come last. */
const compareStarts = (first: ScheduleEntry, second: ScheduleEntry) =>
  compareDates(first.extras?.startDate, second.extras?.startDate);

/** The days that an entry stands on. Training sessions may go on for several, and longer than anybody looks. */
function datesOf({ type, dueDate, extras }: ScheduleEntry, firstDay: Date, lastDay: Date): Date[] {
  if (type !== 'training-session') return dueDate ? [dueDate] : [];
  if (!extras?.startDate || !extras.endDate) return [];
  const start = extras.startDate < firstDay ? firstDay : startOfDay(extras.startDate);
  return datesBetween(endOfDay(extras.endDate > lastDay ? lastDay : extras.endDate), start);
}

function holidayDates(holidays: ScheduleHolidays | null): Date[] {
  const granted = holidays?.preferences?.preferences.filter(({ confirmed }) => confirmed) ?? [];
  return [
    ...dueDates(holidays?.absenceVacations),
    ...granted.flatMap(({ startDate, endDate }) => {
      const [start, end] = [readDate(startDate), readDate(endDate)];
      return start && end ? datesBetween(endOfDay(end), startOfDay(start)) : [];
    }),
  ];
}

const dueDates = (tiles: CalendarTile[] = []) => tiles.flatMap(({ dueDate }) => dueDate ?? []);
