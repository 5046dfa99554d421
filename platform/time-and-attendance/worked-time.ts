import type { FastifyPluginAsync } from 'fastify';
import { contractedTime } from '../data/attendance.ts';
import { dayFromToday, readDay } from '../data/dates.ts';
import type { Work } from '../data/work.ts';

/** The times of the days from the first to the last, both included. Today counts once a shift of it is over. */
function sumUp({ entries, plan }: Work, first: string, last: string) {
  const today = dayFromToday(0);
  const hasWorkedToday = entries.some(({ BusinessDate }) => BusinessDate.startsWith(today));
  const isMeant = ({ BusinessDate }: { BusinessDate: string }) => {
    const day = BusinessDate.slice(0, 10);
    return first <= day && day <= last && (day < today || (hasWorkedToday && day === today));
  };
  const worked = entries
    .filter(isMeant)
    .reduce((sum, entry) => sum + (entry.ComputableTimeCompliance ?? 0), 0);
  const contracted = plan.filter(isMeant).reduce((sum, day) => sum + contractedTime(day), 0);
  return { worked, contracted, accrued: worked, difference: worked - contracted };
}

/** Payroll goes by months: the last two and this one. */
function payrollPeriods() {
  const [year, month] = dayFromToday(0).split('-').map(Number) as [number, number];
  return [2, 1, 0].map((monthsAgo) => {
    const [start, end] = [month - 1 - monthsAgo, month - monthsAgo].map((index) => Date.UTC(year, index, 1));
    const toText = (time: number) => new Date(time).toISOString().slice(0, 19);
    return { Id: 300 + monthsAgo, StartDate: toText(start), EndDate: toText(end - 86_400_000) };
  });
}

export const workedTime: FastifyPluginAsync = async (server) => {
  server.get<{ Querystring: { dateFrom: string } }>(
    '/v5/api/TimeAttendance/AttendanceHistory',
    ({ query, user }) =>
      user.account.work.entries.filter(({ EntryDate }) => new Date(EntryDate) >= new Date(query.dateFrom)),
  );

  server.get('/v5/api/LabourCompliance/PayrollIncidencesPeriods', () => payrollPeriods());

  const totals = {
    WorkedTime: 'worked',
    ContractedTime: 'contracted',
    AccruedTime: 'accrued',
    ExceedDefectTime: 'difference',
  } as const;
  for (const [name, total] of Object.entries(totals)) {
    server.get<{ Querystring: { periodId: string } }>(
      `/v5/api/LabourCompliance/${name}`,
      ({ query, user }, reply) => {
        const period = payrollPeriods().find(({ Id }) => String(Id) === query.periodId);
        if (!period) return reply.code(404).send({ Message: 'There is no such period.' });
        const [first, last] = [period.StartDate, period.EndDate].map((date) => date.slice(0, 10));
        return { [`Total${name}`]: sumUp(user.account.work, first, last)[total] };
      },
    );
  }

  server.get<{ Querystring: { StartDate: string; EndDate: string } }>(
    '/v5/api/LabourCompliance/DailyCompliance',
    ({ query, user }) => {
      const { work } = user.account;
      const [first, last] = [readDay(query.StartDate), readDay(query.EndDate)];
      const days = new Set(work.entries.map(({ BusinessDate }) => BusinessDate.slice(0, 10)));
      return [...days]
        .filter((day) => first <= day && day <= last)
        .map((day) => {
          const { worked, contracted, accrued, difference } = sumUp(work, day, day);
          return {
            BusinessDay: `${day}T00:00:00`,
            ContractedTime: contracted,
            AccruedTime: accrued,
            DeficiencyExcess: difference,
            TotalComputableNetTime: worked,
          };
        });
    },
  );
};
