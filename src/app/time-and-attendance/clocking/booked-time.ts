import { AttendanceControl } from '../attendance/attendance-control.mapper';
import { EmployeeStatus } from '../attendance/employee-status.mapper';
import { AvailableActions } from '../kiv-staff-types';

/** The newest clock-in, as long as nobody has clocked out: until then its end is its beginning. */
export function findOpenEntry({ attendanceControl }: EmployeeStatus): AttendanceControl | undefined {
  const newest = attendanceControl?.toSorted((first, second) => second.clockInId - first.clockInId).at(0);
  return newest?.entryDate === newest?.exitDate ? newest : undefined;
}

/** Whether somebody has clocked in since, by the clock-ins of before. One of those may never have been closed. */
export function hasNewOpenEntry(status: EmployeeStatus, known: ReadonlySet<unknown>): boolean {
  const entry = findOpenEntry(status);
  return !!entry && !known.has(entry.clockInId);
}

export const offers = ({ availableActionsList }: EmployeeStatus, action: AvailableActions): boolean =>
  !!availableActionsList?.includes(action);

export function isAtWorkstation(status: EmployeeStatus, jobId?: number): boolean {
  const jobs = findOpenEntry(status)?.jobs ?? [];
  return !!jobId && jobs.toSorted((first, second) => second.id - first.id).at(0)?.jobId === jobId;
}
