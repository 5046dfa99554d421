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

/** The clocking action that is under way. */
export enum TypesAttendanceControl {
  REMOTE = 'Remote',
  QR = 'QR',
  GEOLOCATION = 'GPS',
  BREAKIN = 'Break In',
  BREAKOUT = 'Break Out',
  SWITCHJOB = 'Switch Job',
  CLOCKOUT = 'Clock Out',
  QRCLOCKOUT = 'QR Clock Out',
  GPSCLOCKOUT = 'GPS Clock Out',
}

/** What the employee can ask for. */
export enum PreferenceType {
  SHIFT = 'shift',
  HOLIDAY = 'holiday',
}

/** How far a shift request has come. */
export enum RequestStatus {
  Pending = 0,
  Accepted = 1,
  Denied = 2,
}

/** What a shift request asks for. A sign is followed by its time as "0930", the one of a period by two. */
export enum WorkType {
  work = '11111',
  dayOff = '00000',
  doNotWorkBefore = '<',
  doNotWorkLaterThan = '>',
  workingPeriod = '$',
}

/** What there is to choose from before an action. */
export enum TypeOfListItems {
  LOCATIONS = 'locations',
  BREAKS = 'breaks',
  JOBS = 'jobs',
}

/** What the operator lets the employee see and do. */
export enum StaffPermissions {
  SHIFTS = 1,
  HOLIDAYS = 2,
  VIEW_COWORKER_SHIFT_MATES = 8,
  VIEW_COWORKER_SHIFT_MATES_NAME = 9,
  ALLOW_SHIFT_REQUEST = 10,
  SEE_HOLIDAYS_BALANCE = 11,
  ALLOW_HOLIDAYS_REQUEST = 12,
  ALLOW_HOLIDAYS_CONFIRM = 13,
  ALLOW_ATTENDANCE = 14,
  ADVANCED_PAYMENTS = 17,
}

export enum EmployeeDocumentType {
  General = 0,
  AbsencesIncidents = 1,
  ProposalAbsencesIncidents = 2,
  PayrollIncidents = 3,
  LaborProposals = 4,
}
