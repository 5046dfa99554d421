import type { FastifyPluginAsync } from 'fastify';
import { daysAway, type ShiftRequest } from '../data/work.ts';
import { withFields } from '../input.ts';

type Body = Pick<ShiftRequest, 'BusinessDate' | 'TypeOfRequest' | 'ReasonRequest'>;

const PENDING = 0;

const toRequest = ({ BusinessDate, TypeOfRequest, ReasonRequest }: Body): ShiftRequest => ({
  BusinessDate: `${BusinessDate.slice(0, 10)}T00:00:00`,
  TypeOfRequest,
  ReasonRequest,
  State: PENDING,
});

/** There is one request for a day, which is its key. */
export const shiftRequests: FastifyPluginAsync = async (server) => {
  const fields = withFields({
    EmployeeId: 'number',
    BusinessDate: 'string',
    TypeOfRequest: 'string',
    ShiftRequestDate: 'string',
    ReasonRequest: 'string',
    State: 'number',
    IsScheduledShifts: 'boolean',
    IsNew: 'boolean',
  });

  server.get<{ Querystring: { dateFrom: string; dateTo: string } }>(
    '/v5/api/ShiftStaff/ShiftRequests',
    ({ query, user }) =>
      user.account.work.requests.filter(
        ({ BusinessDate }) => BusinessDate >= query.dateFrom && BusinessDate.slice(0, 10) <= query.dateTo,
      ),
  );

  server.post<{ Body: Body }>('/v5/api/ShiftStaff/NewShiftRequest', fields, ({ body, user }, reply) => {
    const { work } = user.account;
    const request = toRequest(body);
    const isTaken = work.requests.some(({ BusinessDate }) => BusinessDate === request.BusinessDate);
    if (isTaken || daysAway(work).has(request.BusinessDate.slice(0, 10))) {
      return reply.code(400).send({ Message: 'There is a request for this day, or the employee is away.' });
    }
    work.requests.push(request);
    return {};
  });

  server.put<{ Body: Body }>('/v5/api/ShiftStaff/ModifyShiftRequest', fields, ({ body, user }, reply) => {
    const { work } = user.account;
    const request = toRequest(body);
    const others = work.requests.filter(({ BusinessDate }) => BusinessDate !== request.BusinessDate);
    if (others.length === work.requests.length)
      return reply.code(404).send({ Message: 'There is no request for this day.' });
    work.requests = [...others, request];
    return {};
  });

  server.delete<{ Querystring: { date: string } }>(
    '/v5/api/ShiftStaff/RemoveShiftRequest',
    ({ query, user }) => {
      const { work } = user.account;
      work.requests = work.requests.filter(({ BusinessDate }) => BusinessDate !== query.date);
      return {};
    },
  );
};
