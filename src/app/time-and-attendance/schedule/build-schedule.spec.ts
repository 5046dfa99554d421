import { CalendarTile } from '../calendar/calendar-tile';
import {
  ScheduleEntry,
  ScheduleHolidays,
  buildSchedule,
  getTileEvents,
  isInProgress,
  weeksOfMonth,
} from './build-schedule';

const entry = (title: string, details: Partial<ScheduleEntry>): ScheduleEntry => ({
  id: 1,
  title,
  ...details,
});
const session = (startDate: string, endDate: string) =>
  entry('Session', {
    type: 'training-session',
    extras: { startDate: new Date(startDate), endDate: new Date(endDate) },
  });
const dayMonth = (date: Date) => `${date.getDate()}/${date.getMonth() + 1}`;

describe('buildSchedule', () => {
  const daysWith = (selected: string, entries: ScheduleEntry[], holidays: ScheduleHolidays | null = null) =>
    buildSchedule(new Date(selected), entries, holidays);

  it.each([
    { selected: '2026-03-31T10:00', first: '1/1', last: '31/5', count: 151 },
    { selected: '2026-04-15T10:00', first: '1/2', last: '30/6', count: 150 },
    { selected: '2026-12-31T23:59', first: '1/10', last: '28/2', count: 151 },
  ])('has the $count days from $first to $last around $selected', ({ selected, first, last, count }) => {
    const days = daysWith(selected, []);
    expect([days.length, dayMonth(days[0].date), dayMonth(days[count - 1].date)]).toEqual([
      count,
      first,
      last,
    ]);
  });

  it.each<{ name: string; given: ScheduleEntry; days: string[] }>([
    {
      name: 'a session from one evening to a morning',
      given: session('2026-05-04T18:00', '2026-05-06T10:00'),
      days: ['4/5', '5/5', '6/5'],
    },
    {
      name: 'a session that began before the first day',
      given: session('2020-01-01T09:00', '2026-03-02T10:00'),
      days: ['1/3', '2/3'],
    },
    {
      name: 'a session without an end',
      given: entry('Session', { type: 'training-session', dueDate: new Date('2026-05-04') }),
      days: [],
    },
    { name: 'a module', given: entry('Wine', { dueDate: new Date('2026-05-04T23:59') }), days: ['4/5'] },
    { name: 'a survey without an end', given: entry('Survey', { type: 'survey' }), days: [] },
  ])('shows $name on $days', ({ given, days }) => {
    const shown = daysWith('2026-05-10', [given]).filter(({ eventTiles }) => eventTiles.length);
    expect(shown.map(({ date }) => dayMonth(date))).toEqual(days);
  });

  it('puts what has a start first, and keeps the order of the rest', () => {
    const dueDate = new Date('2026-05-04T00:00');
    const at = (title: string, time?: string) =>
      entry(title, { dueDate, extras: { startDate: time ? new Date(`2026-05-04T${time}`) : null } });
    const entries = [at('late', '14:00'), at('any time'), at('early', '09:00'), at('whenever')];
    const day = daysWith('2026-05-04', entries).find(({ eventTiles }) => eventTiles.length);
    expect(day?.eventTiles.map(({ title }) => title)).toEqual(['early', 'late', 'any time', 'whenever']);
  });

  it('tells holidays from other days off', () => {
    const on = (...days: number[]): CalendarTile[] =>
      days.map((day) => ({ dueDate: new Date(2026, 4, day) }));
    const preference = (startDate: string, endDate: string, confirmed: boolean | null) => ({
      id: 1,
      activePeriodId: 1,
      daysOfDifference: 1,
      startDate,
      endDate,
      confirmed,
    });
    const preferences = [
      preference('2026-05-03T00:00:00', '2026-05-05T00:00:00', true),
      preference('2026-05-10T00:00:00', '2026-05-11T00:00:00', false),
      preference('not a date', '2026-05-12T00:00:00', true),
    ];
    const days = daysWith('2026-05-04', [], {
      preferences: { maxNumberOfPreference: 3, preferences },
      daysOff: [...on(4, 20), {}],
      absenceVacations: on(21),
    });
    const datesOf = (flag: 'isHoliday' | 'nonWorking') =>
      days.filter((day) => day[flag]).map(({ date }) => dayMonth(date));
    expect(datesOf('isHoliday')).toEqual(['3/5', '4/5', '5/5', '21/5']);
    expect(datesOf('nonWorking')).toEqual(['20/5']);
  });
});

it.each([
  { month: '2026-10-12', first: '28/9', last: '1/11', weeks: 5 },
  { month: '2026-06-30', first: '1/6', last: '5/7', weeks: 5 },
  { month: '2027-02-01', first: '1/2', last: '28/2', weeks: 4 },
  { month: '2026-08-01', first: '27/7', last: '6/9', weeks: 6 },
])('shows $weeks weeks from $first to $last for the month of $month', ({ month, first, last, weeks }) => {
  const date = new Date(month);
  const days = weeksOfMonth(buildSchedule(date, [], null), date).map((day) => dayMonth(day.date));
  expect([days[0], days.at(-1), days.length / 7]).toEqual([first, last, weeks]);
});

it('marks the days of entries, and the last one of a session only if it lasts as long as the first one', () => {
  const events = getTileEvents([
    session('2026-05-04T18:00', '2026-05-06T10:00'),
    session('2026-05-11T10:00', '2026-05-12T18:00'),
    entry('Wine', { dueDate: new Date('2026-05-20T17:00') }),
    entry('Survey', {}),
  ]);
  expect(events.map(dayMonth)).toEqual(['4/5', '5/5', '11/5', '12/5', '20/5']);
});

it.each([
  { day: '2026-05-04', isRunning: true },
  { day: '2026-05-05', isRunning: true },
  { day: '2026-05-06', isRunning: false },
])('says on $day that a session of three days is under way: $isRunning', ({ day, isRunning }) => {
  vi.useFakeTimers({ now: new Date('2026-05-05T12:00'), toFake: ['Date'] });
  expect(isInProgress(session('2026-05-04T09:00', '2026-05-06T17:00'), new Date(`${day}T00:00`))).toBe(
    isRunning,
  );
});
