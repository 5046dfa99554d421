import { EmployeeStatus } from '../attendance/employee-status.mapper';
import { AvailableActions } from '../kiv-staff-types';
import { createEmployeeActions } from './create-employee-actions';

const { BreakIn, ClockIn, ClockOut, ClockOutGPS, ClockOutQR, GPS, QR, Remote } = AvailableActions;
const BY_QR = { clockinQr: true };
const REMOTELY = { clockinRemote: true };

it.each([
  { listed: null, ways: { ...BY_QR, ...REMOTELY }, actions: [GPS, QR, Remote] },
  { listed: [ClockIn], ways: REMOTELY, actions: [ClockIn, Remote] },
  {
    listed: [BreakIn],
    ways: { ...BY_QR, ...REMOTELY },
    actions: [BreakIn, ClockOutQR, ClockOutGPS, ClockOut],
  },
  { listed: [ClockOut, BreakIn], ways: REMOTELY, actions: [ClockOut, BreakIn] },
  { listed: [ClockOut, BreakIn], ways: BY_QR, actions: [BreakIn, ClockOutQR, ClockOutGPS] },
])('adds to $listed what follows from $ways', ({ listed, ways, actions }) => {
  const status: EmployeeStatus = {
    id: 7,
    unitId: 1,
    availableActionsList: listed,
    quizQuestions: null,
    ...ways,
  };
  const isWorking = (list: readonly AvailableActions[]) => list.some((action) => action !== ClockIn);
  expect(createEmployeeActions(status, isWorking)).toEqual(actions);
});
