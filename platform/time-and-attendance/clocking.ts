import type { FastifyPluginAsync } from 'fastify';
import {
  breakTypes,
  changeWorkstation,
  clockIn,
  clockOut,
  currentBreak,
  endBreak,
  startBreak,
  workClimateQuestions,
  type Entry,
} from '../data/attendance.ts';
import { UNITS, type Unit } from '../data/shifts.ts';
import type { Work } from '../data/work.ts';
import { withFields } from '../input.ts';

const CLOCK_IN = 1;
const CLOCK_OUT = 3;
const START_BREAK = 4;
const END_BREAK = 5;
const SWITCH_JOB = 6;

function availableActions({ openEntry, workstations }: Work): number[] {
  if (!openEntry) return [CLOCK_IN];
  if (currentBreak(openEntry)) return [END_BREAK];
  return [START_BREAK, ...(workstations.length ? [SWITCH_JOB] : []), CLOCK_OUT];
}

/** How near to a unit people have to be, in degrees: about a hundred metres. */
const NEAR = 0.001;

/** The entry that a request names, while it is open. */
const openEntryOf = ({ openEntry }: Work, id: number) =>
  openEntry?.ClockInId === id ? openEntry : undefined;

const NOT_OPEN = { Message: 'This entry is not open.' };

const toAttendanceControl = ({ ClockInId, UnitId, UnitName, EntryDate, Jobs }: Entry) => ({
  ClockInId,
  UnitId,
  UnitName,
  EntryDate,
  ExitDate: EntryDate, // as long as the entry is open
  Jobs,
});

export const clocking: FastifyPluginAsync = async (server) => {
  server.get('/v5/api/TimeAttendance/EmployeeStatusWithoutUnit', ({ user }) => {
    const { work } = user.account;
    const { openEntry } = work;
    return {
      Id: user.id,
      UnitId: user.house.id,
      AvailableActionsList: availableActions(work),
      ClockinQr: true,
      ClockinRemote: true,
      AvailableJobs: work.workstations,
      AvailableBreaks: breakTypes,
      AvailableUnits: UNITS.map(({ id, name }) => ({ Id: id, Text: name, Abbreviation: null })),
      Locations: work.locations,
      AttendanceControl: openEntry ? [toAttendanceControl(openEntry)] : [],
    };
  });

  server.get<{ Querystring: { data?: string } }>(
    '/v5/api/TimeAttendance/ValidateQRInfo',
    ({ query }, reply) => {
      const unit = UNITS.find(({ code }) => code === query.data);
      return unit ? unit.id : reply.code(400).send({ Message: 'This code belongs to no unit.' });
    },
  );

  server.get<{ Querystring: { latitude: string; longitude: string } }>(
    '/v5/api/TimeAttendance/ValidateGeolocation',
    ({ query }) => {
      const isNear = (unit: Unit) =>
        Math.abs(unit.latitude - Number(query.latitude)) < NEAR &&
        Math.abs(unit.longitude - Number(query.longitude)) < NEAR;
      return UNITS.find(isNear)?.id ?? 0;
    },
  );

  server.get<{ Querystring: { unitId: string; entry: string } }>(
    '/v5/api/TimeAttendance/WorkClimateQuestions',
    ({ query }) => {
      const questions = workClimateQuestions[Number(query.unitId)];
      return (query.entry === 'true' ? questions?.coming : questions?.going) ?? [];
    },
  );

  server.post<{ Body: { UnitId: number; Jobs?: { JobId: number }[] | null } }>(
    '/v5/api/TimeAttendance/ClockIn',
    withFields({ EmployeeId: 'number', UnitId: 'number', IsRemote: 'boolean' }),
    ({ body, user }, reply) => {
      const { work } = user.account;
      const unit = UNITS.find(({ id }) => id === body.UnitId);
      if (work.openEntry || !unit) return reply.code(400).send({ Message: 'Nobody can clock in here now.' });
      work.openEntry = clockIn(unit);
      for (const { JobId } of body.Jobs ?? []) changeWorkstation(work.openEntry, JobId);
      return {};
    },
  );

  server.post<{ Body: { UnitId: number } }>(
    '/v5/api/TimeAttendance/ClockOut',
    withFields({ EmployeeId: 'number', UnitId: 'number' }),
    ({ user }, reply) => {
      const { work } = user.account;
      if (!work.openEntry) return reply.code(400).send(NOT_OPEN);
      clockOut(work.openEntry);
      work.entries.push(work.openEntry);
      work.openEntry = undefined;
      return {};
    },
  );

  server.post<{ Body: { ClockInId: number; BreakId: number } }>(
    '/v5/api/TimeAttendance/BreakIn',
    withFields({ ClockInId: 'number', UnitId: 'number', BreakId: 'number' }),
    ({ body, user }, reply) => {
      const entry = openEntryOf(user.account.work, body.ClockInId);
      if (!entry || currentBreak(entry)) return reply.code(400).send(NOT_OPEN);
      startBreak(entry, body.BreakId);
      return {};
    },
  );

  server.post<{ Body: { ClockInId: number } }>(
    '/v5/api/TimeAttendance/BreakOut',
    withFields({ ClockInId: 'number', UnitId: 'number' }),
    ({ body, user }, reply) => {
      const entry = openEntryOf(user.account.work, body.ClockInId);
      if (!entry) return reply.code(400).send(NOT_OPEN);
      endBreak(entry);
      return {};
    },
  );

  server.post<{ Body: { ClockInId: number; JobId: number } }>(
    '/v5/api/TimeAttendance/SwitchJob',
    withFields({ ClockInId: 'number', UnitId: 'number', JobId: 'number' }),
    ({ body, user }, reply) => {
      const { work } = user.account;
      const entry = openEntryOf(work, body.ClockInId);
      if (!entry || !work.workstations.some(({ Id }) => Id === body.JobId)) {
        return reply.code(400).send(NOT_OPEN);
      }
      changeWorkstation(entry, body.JobId);
      return {};
    },
  );
};
