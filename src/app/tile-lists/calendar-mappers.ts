// Only the schedule needs these. Behind an `import()` of this file they don't weigh on the home page.
export { AbsenceCalendarTilesMapper, ShiftCalendarTilesMapper } from '@app/time-and-attendance';
