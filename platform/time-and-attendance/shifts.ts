import type { FastifyPluginAsync } from 'fastify';
import { clockTime, localTime, readDay } from '../data/dates.ts';
import { isUser, type User } from '../data/people.ts';

/** How many days back the plan is shown. */
const SHOWN_DAYS = 28;

const shiftsOn = (day: string, { account }: User) =>
  account.work.plan.find(({ BusinessDate }) => BusinessDate.startsWith(day))?.Shifts ?? [];

export const shifts: FastifyPluginAsync = async (server) => {
  server.get('/v5/api/ShiftStaff/Shifts', ({ user }) =>
    user.account.work.plan.filter(({ BusinessDate }) => BusinessDate >= localTime(-SHOWN_DAYS, '00:00')),
  );

  server.get('/v5/api/ShiftStaff/NextShift', ({ user }) => {
    const now = clockTime();
    const next = user.account.work.plan.find(({ Shifts }) => Shifts[0] && Shifts[0].StartDate > now);
    return next ?? { BusinessDate: null, Shifts: [] };
  });

  server.get<{ Querystring: { date: string } }>(
    '/v5/api/ShiftStaff/ColleaguesOnShift',
    ({ query, user, world }) => {
      const day = readDay(query.date);
      const others = world.data.people.filter(isUser).filter(({ id }) => id !== user.id);
      return shiftsOn(day, user).map(({ StartDate, EndDate, UnitDescription }) => ({
        StartDate,
        EndDate,
        Colleagues: others.flatMap((colleague) =>
          shiftsOn(day, colleague)
            .filter((shift) => shift.StartDate === StartDate && shift.UnitDescription === UnitDescription)
            .map((shift) => ({
              Id: colleague.id,
              Name: colleague.firstName,
              Surname: colleague.lastName,
              Image: colleague.portrait ?? null,
              ShiftStart: shift.StartDate,
              ShiftEnd: shift.EndDate,
            })),
        ),
      }));
    },
  );

  server.put<{ Body: number[] }>(
    '/v5/api/ShiftStaff/ShiftReading',
    { schema: { body: { type: 'array', items: { type: 'number' }, minItems: 1 } } },
    ({ body, user }) => {
      for (const shift of user.account.work.plan.flatMap(({ Shifts }) => Shifts)) {
        if (body.includes(shift.Id)) shift.ShiftReadingConfirmationDate ??= clockTime();
      }
      return {};
    },
  );
};
