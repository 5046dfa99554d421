import { localTime, zonedTime } from './dates.ts';

/** Working time, in the words of its service. */

const JOBS = {
  WT: { name: 'Waiter', colour: '#2e7d6b' },
  HO: { name: 'Host', colour: '#3b6fb6' },
  BT: { name: 'Bartender', colour: '#8a4fa3' },
  CK: { name: 'Cook', colour: '#b6543b' },
};
type Job = keyof typeof JOBS;

export interface Work {
  /** The day they work next, with its shifts. */
  nextShift: { BusinessDate: string | null; Shifts: ReturnType<typeof shift>[] };
  /** Since when and where they are clocked in. */
  clockedIn?: { EntryDate: string; UnitName: string };
  isOnBreak?: boolean;
  proposals: ReturnType<typeof proposal>[];
}

const shift = (id: number, days: number, start: string, end: string | null, unit: string, job: Job) => ({
  Id: id,
  StartDate: localTime(days, start),
  EndDate: end && localTime(days, end),
  UnitDescription: unit,
  JobAbbr: job,
  JobColor: JOBS[job].colour,
});

const PENDING = 2;
const ACCEPTED = 5;

const proposal = (id: number, days: number, expiryDays: number, answer = PENDING) => ({
  Id: id,
  IdStaffProposal: id + 5000,
  Center: 'Rooftop bar',
  CenterAddress: 'Rooftop bar, Paseo del Puerto 9',
  BusinessDate: localTime(days, '00:00'),
  ShiftStartDate: localTime(days, '18:00'),
  ShiftEndDate: localTime(days, '23:30'),
  ExpirationDate: localTime(expiryDays, '12:00'),
  ExpirationDateUTC: zonedTime(expiryDays, '12:00'),
  Workstation: JOBS.BT.name,
  WorkstationAbbreviation: 'BT',
  WorkstationColor: JOBS.BT.colour,
  RequestComment: 'A private party of sixty.',
  StateProposal: PENDING,
  StateProposalEmployee: answer,
  CreationUserName: 'Jonas Lindqvist',
  CreationUser: 'jlindqvist',
});

const hoursAgo = (hours: number) =>
  // Sweden writes dates as the service does.
  new Date(Date.now() - hours * 3600_000).toLocaleString('sv-SE').replace(' ', 'T');

const doubleShift = {
  BusinessDate: localTime(1, '00:00'),
  Shifts: [
    shift(4001, 1, '09:00', '13:00', 'Terrace restaurant', 'WT'),
    shift(4002, 1, '18:00', '22:30', 'Terrace restaurant', 'HO'),
  ],
};

export const noWork: Work = { nextShift: { BusinessDate: null, Shifts: [] }, proposals: [] };

export const waitersWork: Work = { nextShift: doubleShift, proposals: [] };

export const workWithProposals: Work = {
  nextShift: doubleShift,
  proposals: [proposal(31, 8, 6), proposal(32, 5, 1), proposal(33, 4, 2, ACCEPTED), proposal(34, 2, -1)],
};

export const workUnderWay: Work = {
  ...waitersWork,
  clockedIn: { EntryDate: hoursAgo(3), UnitName: 'Terrace restaurant' },
};

export const workOnBreak: Work = {
  ...noWork,
  clockedIn: { EntryDate: hoursAgo(5), UnitName: 'Kitchen, Marina Hotel' },
  isOnBreak: true,
};

/** Nobody knows yet when this one ends. */
export const barWork: Work = {
  nextShift: {
    BusinessDate: localTime(2, '00:00'),
    Shifts: [shift(4003, 2, '18:00', null, 'Rooftop bar', 'BT')],
  },
  proposals: [],
};
