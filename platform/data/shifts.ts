/*
 * Turns a seven-day pattern of hours and days off into a plan of dated days, counted from today.
 * planFrom makes the plan, and startTodaysShift and planProposal then change that same array in
 * place, so they need a finished plan. Days are found again by comparing BusinessDate as text,
 * which ties the three to one way of writing midnight. Proposals are offered shifts that live
 * outside the plan until planProposal copies one in.
 */
import { clockTime, dayFromToday, localTime, minutesLater, zonedTime } from './dates.ts';

/** Planned work, in the words of its service. */

/** Where people clock in. The numbers are those of the houses. */
export const UNITS = [
  { id: 1, name: 'Terrace restaurant', code: 'casa-alameda/terrace', latitude: 39.4699, longitude: -0.3763 },
  {
    id: 2,
    name: 'Kitchen, Marina Hotel',
    code: 'casa-alameda/marina',
    latitude: 39.4561,
    longitude: -0.3236,
  },
  { id: 3, name: 'Rooftop bar', code: 'casa-alameda/rooftop', latitude: 39.4702, longitude: -0.3711 },
];
export type Unit = (typeof UNITS)[number];
/**
 * Taken by position, so a new order in UNITS would silently swap the three. The cast is needed
 * because the array's type doesn't tell its length.
 */
export const [TERRACE, KITCHEN, ROOFTOP] = UNITS as [Unit, Unit, Unit];

const JOBS = {
  WT: { id: 1, name: 'Waiter', colour: '#2e7d6b' },
  HO: { id: 2, name: 'Host', colour: '#3b6fb6' },
  BT: { id: 3, name: 'Bartender', colour: '#8a4fa3' },
  CK: { id: 4, name: 'Cook', colour: '#b6543b' },
};
type Job = keyof typeof JOBS;

export const workstations = Object.entries(JOBS).map(([Abbreviation, { id, name }]) => ({
  Id: id,
  Text: name,
  Abbreviation,
}));

export interface Shift {
  Id: number;
  StartDate: string;
  /** None while nobody knows it. */
  EndDate: string | null;
  UnitDescription: string;
  JobAbbr: string;
  JobColor: string;
  ShiftReadingConfirmationDate: string | null;
}

export interface PlannedDay {
  /**
   * Midnight of the day as text. It is the key by which a day is looked up and the plan is sorted.
   */
  BusinessDate: string;
  /** 0 none, 1 all day, 2 the morning, 3 the afternoon. */
  DaysOffId: number;
  Shifts: Shift[];
}

type Hours = [start: string, end: string | null, job: Job, unit: Unit];
/**
 * Both parts may be left out or combined: half a day off can stand beside hours, and an empty
 * object keeps the day out of the plan.
 */
interface DayPlan {
  hours?: Hours[];
  daysOffId?: number;
}

/** What comes again every seven days, from today on. */
export type Pattern = [DayPlan, DayPlan, DayPlan, DayPlan, DayPlan, DayPlan, DayPlan];

/**
 * The first entry is today, whatever weekday that is, and not Monday.
 */
export const WAITERS_WEEK: Pattern = [
  { hours: [['09:00', '17:00', 'WT', TERRACE]] },
  {
    hours: [
      ['09:00', '13:00', 'WT', TERRACE],
      ['18:00', '22:30', 'HO', ROOFTOP],
    ],
  },
  { daysOffId: 1 },
  { daysOffId: 2, hours: [['17:00', '23:00', 'WT', TERRACE]] },
  { hours: [['11:00', '19:00', 'WT', TERRACE]] },
  { hours: [['10:00', '15:00', 'HO', TERRACE]], daysOffId: 3 },
  { daysOffId: 1 },
];

/** Nobody knows yet when these shifts end. */
export const BARTENDERS_WEEK: Pattern = [
  {},
  { daysOffId: 1 },
  { hours: [['18:00', null, 'BT', ROOFTOP]] },
  { hours: [['18:00', null, 'BT', ROOFTOP]] },
  {},
  { hours: [['20:00', null, 'BT', ROOFTOP]] },
  {},
];

export const COOKS_WEEK: Pattern = [
  { hours: [['07:00', '15:00', 'CK', KITCHEN]] },
  { hours: [['07:00', '15:00', 'CK', KITCHEN]] },
  { hours: [['07:00', '15:00', 'CK', KITCHEN]] },
  {},
  { hours: [['14:00', '22:00', 'CK', KITCHEN]] },
  { hours: [['14:00', '22:00', 'CK', KITCHEN]] },
  {},
];

/**
 * Start and end are put on the same date, so a pattern can't hold hours that run past midnight. An
 * end of null passes through `&&` and stays null.
 */
const shift = (id: number, day: string, [start, end, job, unit]: Hours): Shift => ({
  Id: id,
  StartDate: `${day}T${start}:00`,
  EndDate: end && `${day}T${end}:00`,
  UnitDescription: unit.name,
  JobAbbr: job,
  JobColor: JOBS[job].colour,
  ShiftReadingConfirmationDate: null,
});

/** How far back the plan is kept: as long as the payroll periods. */
const FIRST_DAY = -95;

/** The days up to the last one, without those on which the person is away. The past has been read. */
export function planFrom(pattern: Pattern, lastDay: number, isAway: (day: string) => boolean): PlannedDay[] {
  // Both ends count: with a last day of 13 this gives 13 + 95 + 1 = 109 offsets, from -95 to 13.
  const offsets = Array.from({ length: lastDay - FIRST_DAY + 1 }, (_, index) => FIRST_DAY + index);
  return offsets.flatMap((offset) => {
    const day = dayFromToday(offset);
    // `%` keeps the sign of a negative number, so 7 is added before the second remainder. For -95
    // that is -4, then 3, the fourth entry; for -1 it is the seventh.
    const { hours = [], daysOffId = 0 } = pattern[((offset % 7) + 7) % 7];
    // Such days get no entry at all, so a lookup in the plan may find nothing.
    if (isAway(day) || !(hours.length || daysOffId)) return [];
    // The offset gives each day ten numbers of its own: day -95 starts at 3050, today at 4000 and
    // day 13 at 4130. More than ten shifts in a day would run into the next day's.
    const shifts = hours.map((each, index) => shift(4000 + offset * 10 + index, day, each));
    // Today and tomorrow count as read too, each three days before the shift. From the day after
    // tomorrow on the date stays null.
    for (const each of shifts)
      if (offset < 2) each.ShiftReadingConfirmationDate = localTime(offset - 3, '10:00');
    return [{ BusinessDate: `${day}T00:00:00`, DaysOffId: daysOffId, Shifts: shifts }];
  });
}

/** Has today's shift run now, whatever the time is. */
export function startTodaysShift(plan: PlannedDay[]) {
  // Just the first shift of the day is moved; a second one keeps its planned hours. Without a day
  // or a shift for today the plan stays as it is.
  const today = plan.find(({ BusinessDate }) => BusinessDate === localTime(0, '00:00'))?.Shifts[0];
  if (!today) return;
  const start = minutesLater(clockTime(), -120);
  // Cuts the start to the full hour: at 14:25 it goes from 12:25 to 12:00. Before two in the
  // morning it would fall on yesterday, so midnight is taken instead. The texts compare in the
  // order of time because the date comes first.
  today.StartDate = start < localTime(0, '00:00') ? localTime(0, '00:00') : `${start.slice(0, 14)}00:00`;
  // The start is less than three hours ago, so more than three hours are left. Late in the evening
  // the end falls on the next day.
  today.EndDate = minutesLater(today.StartDate, 6 * 60);
}

const PENDING = 2;
const ACCEPTED = 5;
const REJECTED = 6;

/**
 * Both numbers of days count from today. The answer goes into StateProposalEmployee alone, while
 * StateProposal stays pending whatever the person said.
 */
const proposal = (id: number, days: number, expiryDays: number, answer = PENDING) => ({
  Id: id,
  IdStaffProposal: id + 5000,
  Center: 'Rooftop bar',
  CenterAddress: 'Rooftop bar, Paseo del Puerto 9',
  BusinessDate: localTime(days, '00:00'),
  ShiftStartDate: localTime(days, '18:00'),
  ShiftEndDate: localTime(days, '23:30'),
  ExpirationDate: localTime(expiryDays, '23:00'),
  ExpirationDateUTC: zonedTime(expiryDays, '23:00'),
  Workstation: JOBS.BT.name,
  WorkstationAbbreviation: 'BT',
  WorkstationColor: JOBS.BT.colour,
  RequestComment: 'A private party of sixty.' as string | null,
  StateProposal: PENDING,
  StateProposalEmployee: answer,
  CreationUserName: 'Jonas Lindqvist',
  CreationUser: 'jlindqvist',
});

export type Proposal = ReturnType<typeof proposal>;

/**
 * A function, so that each call counts the dates from the current day and gives objects that can
 * be changed freely. Number 34 has expired two days ago although its shift is still to come.
 */
export const proposals = (): Proposal[] => [
  { ...proposal(31, 9, 0), RequestComment: null },
  proposal(32, 6, 0),
  proposal(33, 13, 2, ACCEPTED),
  proposal(34, 2, -2),
  proposal(35, 2, 1, REJECTED),
];

/** Puts a shift that the person has taken into their plan. */
export function planProposal(plan: PlannedDay[], { BusinessDate, Id }: Proposal) {
  // The hours and the unit repeat those written in `proposal` and have to change together with
  // them. The shift takes over the proposal's number, such as 33, far below those of planFrom.
  const taken = shift(Id, BusinessDate.slice(0, 10), ['18:00', '23:30', 'BT', ROOFTOP]);
  const day = plan.find((each) => each.BusinessDate === BusinessDate);
  // A day off gives way to the shift that was taken, and shifts already planned for that day stay
  // in front of it.
  if (day) Object.assign(day, { DaysOffId: 0, Shifts: [...day.Shifts, taken] });
  else plan.push({ BusinessDate, DaysOffId: 0, Shifts: [taken] });
  // A day that was missing has been pushed to the end, so the order by date has to be restored.
  plan.sort((one, other) => one.BusinessDate.localeCompare(other.BusinessDate));
}
