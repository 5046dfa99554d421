import type { FastifyPluginAsync } from 'fastify';
import type { Work } from '../data/shifts.ts';
import { withFields } from '../input.ts';

const CLOCK_IN = 1;
const CLOCK_OUT = 3;
const START_BREAK = 4;
const END_BREAK = 5;

function availableActions({ clockedIn, isOnBreak }: Work): number[] {
  if (!clockedIn) return [CLOCK_IN];
  return isOnBreak ? [END_BREAK] : [START_BREAK, CLOCK_OUT];
}

export const shifts: FastifyPluginAsync = async (server) => {
  server.get('/v5/api/TimeAttendance/EmployeeStatusWithoutUnit', ({ user: { account } }) => ({
    AvailableActionsList: availableActions(account.work),
    AttendanceControl: account.work.clockedIn ? [account.work.clockedIn] : [],
  }));

  server.get('/v5/api/ShiftStaff/NextShift', ({ user }) => user.account.work.nextShift);

  server.post(
    '/v5/api/ShiftProposalEmployee/ShiftProposalByEmployeeId',
    withFields({}),
    ({ user }) => user.account.work.proposals,
  );
};
