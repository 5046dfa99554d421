import {
  addDays,
  datesBetween,
  endOfDay,
  isDayInRange,
  isInWeekOf,
  isSameDateString,
  subtractDays,
  weekDays,
} from './days';
import { addMonths, daysLeftInMonth, daysOfMonth, endOfMonth, startOfMonth } from './months';

const texts = (dates: Date[]) => dates.map((date) => date.toString().slice(4, 21));

// The clocks in Madrid went forward on 31 March 2024 and back on 27 October 2024.
describe('days and months', () => {
  beforeEach(() => void vi.stubEnv('TZ', 'Europe/Madrid'));

  it.each([
    { move: addDays, from: '2024-12-31T18:30', count: 1, to: '2025-01-01T18:30' },
    { move: addDays, from: '2024-10-26T18:30', count: 1, to: '2024-10-27T18:30' },
    { move: subtractDays, from: '2024-03-01T18:30', count: 1, to: '2024-02-29T18:30' },
    { move: addMonths, from: '2024-01-31T18:30', count: 1, to: '2024-02-01T18:30' },
    { move: addMonths, from: '2024-01-31T18:30', count: -1, to: '2023-12-01T18:30' },
  ])('$move.name($from, $count) is $to', ({ move, from, count, to }) => {
    const date = new Date(from);
    expect(move(date, count)).toEqual(new Date(to));
    expect(date).toEqual(new Date(from));
  });

  it('knows the first and the last moment of a day and a month', () => {
    const date = new Date('2024-10-05T18:30:15.500');
    expect(endOfDay(date)).toEqual(new Date('2024-10-05T23:59:59'));
    expect(startOfMonth(date)).toEqual(new Date('2024-10-01T00:00'));
    expect(endOfMonth(date)).toEqual(new Date('2024-10-31T23:59:59'));
  });

  it('reads a text without a time as that day, also west of Greenwich', () => {
    vi.stubEnv('TZ', 'America/New_York');
    expect(endOfDay('2024-05-01')).toEqual(new Date('2024-05-01T23:59:59'));
  });

  it('lists a month day by day and counts what is left of it', () => {
    const february = daysOfMonth(new Date('2024-02-10T18:30'));
    expect(february).toHaveLength(29);
    expect(february.map(daysLeftInMonth)).toEqual(february.map((_, index) => 28 - index));
  });

  it('starts the week of a Sunday six days earlier', () => {
    const sunday = new Date('2024-03-03T18:30');
    expect(texts(weekDays(sunday))).toEqual([
      'Feb 26 2024 18:30',
      'Feb 27 2024 18:30',
      'Feb 28 2024 18:30',
      'Feb 29 2024 18:30',
      'Mar 01 2024 18:30',
      'Mar 02 2024 18:30',
      'Mar 03 2024 18:30',
    ]);
    expect(isInWeekOf(new Date('2024-02-26T00:00'), sunday)).toBe(true);
    expect(isInWeekOf(new Date('2024-03-04T00:00'), sunday)).toBe(false);
  });

  it('keeps the time between two dates when the clocks change in the night', () => {
    const start = new Date('2024-03-30T02:30');
    expect(texts(datesBetween(new Date('2024-04-02T02:00'), start))).toEqual([
      'Mar 30 2024 02:30',
      'Mar 31 2024 03:30', // there was no half past two
      'Apr 01 2024 02:30',
    ]);
    expect(datesBetween(start, new Date('2024-03-30T02:31'))).toEqual([]);
  });

  it.each([
    { day: '2024-05-02T23:59', isInRange: false },
    { day: '2024-05-03T00:00', isInRange: true },
    { day: '2024-05-05T23:59', isInRange: true },
    { day: '2024-05-06T00:00', isInRange: false },
  ])('says $isInRange for $day between the 3rd and the 5th', ({ day, isInRange }) => {
    const [from, to] = [new Date('2024-05-03T18:00'), new Date('2024-05-05T09:00')];
    expect(isDayInRange(new Date(day), from, to)).toBe(isInRange);
  });

  it('counts two missing dates as the same day, one as another', () => {
    expect(isSameDateString(null, undefined)).toBe(true);
    expect(isSameDateString(null, new Date())).toBe(false);
  });
});
