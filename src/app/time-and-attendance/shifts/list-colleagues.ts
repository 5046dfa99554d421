import { compareDates, readDate } from '@app/core';
import { Colleague, ShiftRecord } from './shift.mapper';

/** Who works in these shifts, in the order in which they begin. */
export const listColleagues = (shifts: readonly ShiftRecord[]): Colleague[] =>
  shifts
    .toSorted((first, second) => compareDates(readDate(first.startDate), readDate(second.startDate)))
    .flatMap(({ colleagues }) => colleagues);
