import { clockTime, minutesLater } from './dates.ts';
import { UNITS, type PlannedDay, type Shift, type Unit } from './shifts.ts';

/** Worked time, in the words of its service. Times are in seconds. */

interface Break {
  BreakId: number;
  BreakInDate: string;
  BreakOutDate: string | null;
  TotalTime: number;
}

export interface Entry {
  ClockInId: number;
  BusinessDate: string;
  UnitId: number;
  UnitName: string;
  EntryDate: string;
  /** None for somebody who has forgotten to clock out. */
  ExitDate: string | null;
  ComputableTimeCompliance: number | null;
  Breaks: Break[];
  /** The workstations so far. */
  Jobs: { Id: number; JobId: number }[];
}

export const breakTypes = [
  { Id: 1, Text: 'Coffee break', Abbreviation: 'CB' },
  { Id: 2, Text: 'Meal', Abbreviation: 'ML' },
];

/** From where people can clock in who aren't at a unit. */
export const locations = [
  { Id: 1, Text: 'Home', Abbreviation: 'HM' },
  { Id: 2, Text: 'Wine fair, stand of the Casa Alameda and its partners', Abbreviation: 'WF' },
];

const face = (QuestionId: number, Question: string) => ({ QuestionId, Question, IsHealthQuestion: false });
const health = { QuestionId: 3, Question: 'Do you have a fever or a cough?', IsHealthQuestion: true };

/** What each unit asks whoever comes or goes. */
export const workClimateQuestions: Record<number, { coming: object[]; going: object[] } | undefined> = {
  1: { coming: [face(1, 'How do you feel today?'), health], going: [face(2, 'How was your shift?')] },
  2: { coming: [health], going: [] },
};

const secondsBetween = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / 1000;

export function clockIn(unit: Unit, time = clockTime()): Entry {
  return {
    ClockInId: Math.round(Date.parse(time) / 1000),
    BusinessDate: `${time.slice(0, 10)}T00:00:00`,
    UnitId: unit.id,
    UnitName: unit.name,
    EntryDate: time,
    ExitDate: null,
    ComputableTimeCompliance: null,
    Breaks: [],
    Jobs: [],
  };
}

export function changeWorkstation({ Jobs }: Entry, jobId: number) {
  Jobs.push({ Id: Jobs.length + 1, JobId: jobId });
}

export const currentBreak = ({ Breaks }: Entry) => Breaks.find(({ BreakOutDate }) => !BreakOutDate);

export function startBreak(entry: Entry, breakId: number, time = clockTime()) {
  entry.Breaks.push({ BreakId: breakId, BreakInDate: time, BreakOutDate: null, TotalTime: 0 });
}

export function endBreak(entry: Entry, time = clockTime()) {
  const current = currentBreak(entry);
  if (current) {
    Object.assign(current, { BreakOutDate: time, TotalTime: secondsBetween(current.BreakInDate, time) });
  }
}

export function clockOut(entry: Entry, time = clockTime()) {
  endBreak(entry, time);
  const pause = entry.Breaks.reduce((sum, { TotalTime }) => sum + TotalTime, 0);
  entry.ExitDate = time;
  entry.ComputableTimeCompliance = secondsBetween(entry.EntryDate, time) - pause;
}

/** Shifts that are over before their end is known last five hours. */
const endOf = ({ StartDate, EndDate }: Shift) => EndDate ?? minutesLater(StartDate, 300);

/** Longer shifts have a meal in them, which takes this many minutes. */
const MEAL = 25;
const hasMeal = (shift: Shift) => secondsBetween(shift.StartDate, endOf(shift)) > 5 * 3600;

/** By how many minutes people stay longer than planned, month after month. */
const OVERTIME = [7, -12, 16];

/** How the planned days up to yesterday have been worked. The last but one has no end. */
export function workedFrom(plan: PlannedDay[]): Entry[] {
  const today = `${clockTime().slice(0, 10)}T00:00:00`;
  const shifts = plan.filter(({ BusinessDate }) => BusinessDate < today).flatMap(({ Shifts }) => Shifts);
  return shifts.map((shift, index) => {
    const unit = UNITS.find(({ name }) => name === shift.UnitDescription)!;
    const entry = clockIn(unit, minutesLater(shift.StartDate, -3));
    if (index === shifts.length - 2) return entry;
    const end = endOf(shift);
    if (hasMeal(shift)) {
      startBreak(entry, 2, minutesLater(shift.StartDate, 180));
      endBreak(entry, minutesLater(shift.StartDate, 180 + MEAL));
    }
    clockOut(entry, minutesLater(end, OVERTIME[Number(shift.StartDate.slice(5, 7)) % 3]));
    return entry;
  });
}

/** The time of a day that the contract asks for. */
export const contractedTime = ({ Shifts }: PlannedDay) =>
  Shifts.reduce(
    (sum, shift) => sum + secondsBetween(shift.StartDate, endOf(shift)) - (hasMeal(shift) ? MEAL * 60 : 0),
    0,
  );
