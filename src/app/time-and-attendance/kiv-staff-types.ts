/** A day of the shift plan may have no day off at all. */
export enum DayOffTypes {
  COMPLETE = 1,
  MORNING = 2,
  AFTERNOON = 3,
}

/** What the employee may do now. The service sends 1 to 6; the others follow from the ways of clocking in. */
export enum AvailableActions {
  ClockIn = 1,
  ClockInWithJobs = 2,
  ClockOut = 3,
  BreakIn = 4,
  BreakOut = 5,
  SwitchJob = 6,
  QR = 7,
  GPS = 8,
  Remote = 9,
  ClockOutQR = 10,
  ClockOutGPS = 11,
}

/** The absences that the app treats specially. All others are ordinary ones. */
export enum AbsenceTypes {
  Holiday = 1,
  DayOffWorkedHoliday = 19,
  AuthorisedPaidAbsence = 93,
}

/** The state of a proposal, and the employee's answer to it. It waits for the employee while both are pending. */
export enum ShiftProposalStatus {
  PENDING_AUTHORISATION = 1,
  PENDING = 2,
  UNAUTHORISED = 3,
  CANCELLED = 4,
  ACCEPTED = 5,
  REJECTED = 6,
}
