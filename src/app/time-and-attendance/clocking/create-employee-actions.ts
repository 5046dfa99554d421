import { EmployeeStatus } from '../attendance/employee-status.mapper';
import { AvailableActions } from '../kiv-staff-types';

const { ClockOut, ClockOutGPS, ClockOutQR, GPS, QR, Remote } = AvailableActions;

/** What the service lists, and what follows from the ways in which the employee may clock in and out. */
export function createEmployeeActions(
  { availableActionsList, clockinQr, clockinRemote }: EmployeeStatus,
  isWorking: (actions: readonly AvailableActions[]) => boolean,
): AvailableActions[] {
  const actions = availableActionsList ?? [];
  if (!isWorking(actions)) {
    return [...actions, ...(clockinQr ? [GPS, QR] : []), ...(clockinRemote ? [Remote] : [])];
  }
  const workingActions = [...actions, ...(clockinQr ? [ClockOutQR, ClockOutGPS] : [])];
  if (!clockinRemote) return workingActions.filter((action) => action !== ClockOut);
  return workingActions.includes(ClockOut) ? workingActions : [...workingActions, ClockOut];
}
