import { BadgeType } from '@app/ui';
import { HolidayPreference } from '../holidays/holiday-preferences.mapper';
import { AbsenceTypes, ShiftProposalStatus } from '../kiv-staff-types';

export type CalendarTileType =
  'assigned-shift' | 'day-off' | 'preference-shift' | 'holidays' | 'shift-proposal' | 'absence';

/** One entry of a day: in the schedule, and in the lists of shifts, requests and proposals. */
export interface CalendarTile {
  type?: CalendarTileType;
  /** What the entry is about: a shift, a `DayOffTypes`, an `AbsenceTypes` … The employee's requests of shifts have none. */
  id?: number;
  title?: string;
  /** "Tu" */
  weekDay?: string;
  /** "05/03" */
  date?: string;
  /** The day; the last one of holidays. The employee's requests of shifts have none. */
  dueDate?: Date | null;
  /** The day as "Tue Mar 05 2024"; a request of a shift keeps the service's own text, which is its key. */
  businessDate?: string;
  time?: string;
  duration?: string;
  jobPosition?: string;
  jobColor?: string;
  borderedColor?: string;
  bGColor?: string;
  state?: BadgeType;
  acceptedState?: BadgeType;
  /** Whether the employee has asked for it. Only this tells a day off of the plan from a request for one. */
  preference?: boolean;
  /** Whether the day is over. */
  disabled?: boolean;
  icon?: string;
  extras?: { startDate: Date | null; endDate: Date | null };
  /** Missing until the employee has confirmed to have read the shift. */
  shiftReadingConfirmationDate?: string | null;
  absenceType?: AbsenceTypes | number;
  preferencesData?: HolidayPreference;
  reason?: string | null;
  workRequestType?: string;

  shiftStartDate?: string;
  shiftUnit?: string | null;
  workstation?: string;
  /** Whether the proposal can still be answered. */
  isCurrent?: boolean;
  creationUser?: string;
  comments?: string | null;
  statusProposalEmployee?: ShiftProposalStatus;
  idStaffProposal?: number;
  idProposal?: number;
}

/** For the style variables that an entry's host sets. */
export const CALENDAR_COLORS = {
  brand: 'var(--orvel-color-brand)',
  base300: 'var(--orvel-color-base-300)',
  base200: 'var(--orvel-color-base-200)',
  base50: 'var(--orvel-color-base-50)',
};
