import { formatDate } from '@angular/common';
import { addMonths, isSameMonth, readDate, startOfMonth } from '@app/core';
import { HolidaysBalance } from './holidays-balance.mapper';
import { HolidaysData } from './holidays-data.mapper';
import { HolidayPeriod } from './holidays-periods.mapper';

type Period = Pick<HolidayPeriod, 'startPeriod' | 'endPeriod'>;

/** The whole holiday period. Percentages are lengths for styles. */
export interface HolidayOverviewData {
  /** Missing where the employee may not know it. */
  finalBalance?: number;
  finalBalancePercentage: string;
  enjoyedHolidays: number;
  enjoyedHolidaysPercentage: string;
  scheduledHolidays: number;
  scheduledHolidaysPercentage: string;
  preferenceHolidays: number;
}

export interface HolidayMonthData {
  monthName: string;
  enjoyedHolidaysPercentage: string;
  scheduledHolidaysPercentage: string;
  preferenceHolidaysPercentage: string;
  remainingValue: string;
}

export function createOverviewData(data: HolidaysData, balance: HolidaysBalance | null): HolidayOverviewData {
  const percentage = (days: number) => `${percentageOf(days, balance)}%`;
  const [enjoyed, scheduled] = [data.enjoyedHolidays.length, data.scheduledHolidays.length];
  return {
    finalBalance: balance?.finalBalance,
    finalBalancePercentage: percentage(balance?.finalBalance ?? 0),
    enjoyedHolidays: enjoyed,
    enjoyedHolidaysPercentage: percentage(enjoyed),
    scheduledHolidays: scheduled,
    scheduledHolidaysPercentage: percentage(scheduled),
    preferenceHolidays: data.preferenceHolidays.length,
  };
}

/** One for each month that the period touches. */
export function createPerMonthData(
  period: Period,
  data: HolidaysData,
  balance: HolidaysBalance | null,
  language: string,
): HolidayMonthData[] {
  return monthsOf(period).map((month) => {
    const percentageIn = (days: Date[]) =>
      percentageOf(days.filter((day) => isSameMonth(day, month)).length, balance);
    const enjoyed = percentageIn(data.enjoyedHolidays);
    const scheduled = percentageIn(data.scheduledHolidays);
    const preferred = percentageIn(data.preferenceHolidays);
    return {
      monthName: shortNameOf(month, language),
      enjoyedHolidaysPercentage: `${enjoyed}%`,
      scheduledHolidaysPercentage: `${scheduled}%`,
      preferenceHolidaysPercentage: `${preferred}%`,
      remainingValue: `${100 - enjoyed - scheduled - preferred}%`,
    };
  });
}

/** The start of the same day on the clock here. The service gives the ends of its periods as midnight in UTC. */
export const fromUtcMidnight = (date: Date): Date => readDate(date.toISOString().split('T')[0])!;

const percentageOf = (days: number, balance: HolidaysBalance | null): number =>
  balance?.accrued ? Math.round((100 * days) / balance.accrued) : 0;

function monthsOf({ startPeriod, endPeriod }: Period): Date[] {
  const [start, end] = [startPeriod, endPeriod].map(fromUtcMidnight);
  const months: Date[] = [];
  for (let month = startOfMonth(start); month <= end; month = addMonths(month, 1)) months.push(month);
  return months;
}

/** The languages' own abbreviations are of many lengths, too many for twelve in a row. */
function shortNameOf(month: Date, language: string): string {
  const name = formatDate(month, 'LLLL', language);
  return name.charAt(0).toUpperCase() + name.slice(1, 3).toLowerCase();
}
