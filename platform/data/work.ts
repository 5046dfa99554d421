/*
 * Puts together all that a person has in time and attendance, from a weekly pattern and whatever
 * differs from the defaults. `work` is the centre: it merges the parts, works out the days away,
 * plans around them and derives the entries from the plan. The exported functions each call it for
 * one kind of person. They are functions rather than values, so dates count from the moment of the
 * call and no two people share a plan.
 */
import { clockIn, locations, startBreak, workedFrom, type Entry } from './attendance.ts';
import { clockTime, localTime, minutesLater } from './dates.ts';
import { daysOf, isGranted, preferences, type Preference } from './holidays.ts';
import {
  BARTENDERS_WEEK,
  COOKS_WEEK,
  KITCHEN,
  TERRACE,
  WAITERS_WEEK,
  planFrom,
  planProposal,
  proposals,
  startTodaysShift,
  workstations,
  type Pattern,
  type PlannedDay,
  type Proposal,
} from './shifts.ts';

interface Absence {
  StartDate: string;
  EndDate: string;
  AbsenceTypeId: number;
  /** By language. */
  names: { en: string; es: string };
}

/** How somebody would like to work on a day, which is the key. */
export interface ShiftRequest {
  BusinessDate: string;
  TypeOfRequest: string;
  ReasonRequest: string;
  /** 0 waits, 1 accepted, 2 denied. */
  State: number;
}

interface EmployeeDocument {
  Id: number;
  Description: string | null;
  NameOfDocument: string;
  UploadDate: string;
  Signed: boolean;
}

/** What a person has to do with time and attendance. All answers of that service come from here. */
export interface Work {
  /**
   * Sorted by date, without the days on which the person is away.
   */
  plan: PlannedDay[];
  absences: Absence[];
  preferences: Preference[];
  requests: ShiftRequest[];
  proposals: Proposal[];
  /** What has been worked, the oldest first. */
  entries: Entry[];
  /** Since when and where they are clocked in. */
  openEntry?: Entry;
  permissions: number[];
  workstations: typeof workstations;
  locations: typeof locations;
  documents: EmployeeDocument[];
}

const SEE_BALANCE = 11;
/**
 * waitersWork takes SEE_BALANCE out again, which is why that number has a name.
 */
const ALL_PERMISSIONS = [1, 2, 8, 9, 10, SEE_BALANCE, 12, 13, 14, 17];

/** The number of days until the last one of next month. */
function daysToMonthEnd(): number {
  // Noon keeps the difference close to whole days. Where the clocks change in between it is an
  // hour off, which the rounding below removes.
  const today = new Date(localTime(0, '12:00'));
  // Day 0 is the last day of the month before: in January this asks for day 0 of March and gets
  // the end of February. Months past December roll over into the next year.
  const end = new Date(today.getFullYear(), today.getMonth() + 2, 0, 12);
  return Math.round((end.getTime() - today.getTime()) / 86_400_000);
}

/**
 * The second absence starts a day before the last of next month and ends two days after it, so it
 * always covers four days across the turn of a month.
 */
const absences = (): Absence[] => [
  {
    StartDate: localTime(11, '00:00'),
    EndDate: localTime(11, '00:00'),
    AbsenceTypeId: 40,
    names: { en: 'Medical appointment', es: 'Cita médica' },
  },
  {
    StartDate: localTime(daysToMonthEnd() - 1, '00:00'),
    EndDate: localTime(daysToMonthEnd() + 2, '00:00'),
    AbsenceTypeId: 93,
    names: { en: 'Leave for the care of a close relative', es: 'Permiso por cuidado de un familiar' },
  },
];

const request = (days: number, type: string, state: number, reason = 'A family dinner'): ShiftRequest => ({
  BusinessDate: localTime(days, '00:00'),
  TypeOfRequest: type,
  ReasonRequest: reason,
  State: state,
});

/**
 * Past and future requests in all three states, some of the past ones still waiting.
 */
const requests = () => [
  request(-16, '11111', 1),
  request(
    -9,
    '<1000',
    2,
    'The first bus arrives at half past nine, and on Sundays there is none before ten.',
  ),
  request(-6, '00000', 2),
  request(-4, '$17002300', 0),
  request(2, '00000', 1),
  request(3, '$17002300', 1),
  request(7, '>1800', 0, 'Football <b>training</b>'),
  request(10, '00000', 0),
  request(12, '11111', 0),
];

/**
 * The days are negative for uploads in the past. A missing description becomes null, not
 * undefined, so the field is still there when it is sent as JSON.
 */
const document = (id: number, name: string, days: number, isSigned: boolean, description?: string) => ({
  Id: id,
  Description: description ?? null,
  NameOfDocument: name,
  UploadDate: localTime(days, '08:30'),
  Signed: isSigned,
});

const documents = () => [
  document(801, 'Contract', -400, true, 'Full time, from the first of the month.'),
  document(802, 'Payslip', -31, false),
  document(803, 'Payslip', -1, false),
  document(804, 'Consent to the use of pictures taken at staff events and in the kitchens', -12, true),
];

/**
 * Makes new arrays on each call. A shared object would let one person's changes show up with
 * another.
 */
export const noWork = (): Work => ({
  plan: [],
  absences: [],
  preferences: [],
  requests: [],
  proposals: [],
  entries: [],
  permissions: [],
  workstations: [],
  locations: [],
  documents: [],
});

/** The days of granted holidays and of absences. */
export const daysAway = ({ absences, preferences }: Work) =>
  new Set([...preferences.filter(isGranted), ...absences].flatMap(daysOf));

/** Plans two weeks ahead, or up to the last day given, and has the past worked as planned. */
function work(pattern: Pattern, more: Partial<Work> = {}, lastDay = 13): Work {
  // `more` comes last, so a caller can replace any default, even with an empty list as waitersWork
  // does. The plan and the entries are set again below and can't be given this way.
  const all: Work = {
    ...noWork(),
    permissions: ALL_PERMISSIONS,
    workstations,
    locations,
    documents: documents(),
    ...more,
  };
  // Has to follow the merge, since absences and preferences come in through `more`.
  const away = daysAway(all);
  all.plan = planFrom(pattern, lastDay, (day) => away.has(day));
  // Has to run before workedFrom, so that the entries are derived from today's shift as it was
  // moved.
  startTodaysShift(all.plan);
  // Accepted proposals are added to the plan after this, so their shifts don't go into the
  // entries.
  all.entries = workedFrom(all.plan);
  // Has to equal the number of the same name beside the proposals, which is not exported there.
  const ACCEPTED = 5;
  for (const proposal of all.proposals) {
    // In allKindsOfWork this is proposal 33 on day 13. That is a day off in the waiter's week, as
    // 13 % 7 is 6, so the day off gives way to the shift.
    if (proposal.StateProposalEmployee === ACCEPTED) planProposal(all.plan, proposal);
  }
  return all;
}

const hoursAgo = (hours: number) => minutesLater(clockTime(), -60 * hours);

export const waitersWork = () =>
  work(WAITERS_WEEK, {
    permissions: ALL_PERMISSIONS.filter((permission) => permission !== SEE_BALANCE),
    workstations: [],
    locations: [],
  });

export const allKindsOfWork = () =>
  work(WAITERS_WEEK, {
    absences: absences(),
    preferences: preferences(),
    requests: requests(),
    proposals: proposals(),
  });

export const workUnderWay = () => work(WAITERS_WEEK, { openEntry: clockIn(TERRACE, hoursAgo(3)) });

/**
 * The break is written into the entry that clockIn made, so the order of the two calls matters:
 * clocked in five hours ago, on a break for ten minutes. The last day of 0 ends the plan today.
 */
export function workOnBreak(): Work {
  const openEntry = clockIn(KITCHEN, hoursAgo(5));
  startBreak(openEntry, 1, minutesLater(clockTime(), -10));
  return work(COOKS_WEEK, { openEntry, permissions: [1, 10, 14] }, 0);
}

/**
 * The bartender's pattern begins with an empty day, so there is no shift today and
 * startTodaysShift changes nothing.
 */
export const barWork = () => work(BARTENDERS_WEEK);

/** Only colleagues see it. */
export const portersWork = () => work(WAITERS_WEEK);
