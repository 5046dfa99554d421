import type { FastifyPluginAsync } from 'fastify';
import { earners } from '../data/leaderboards.ts';
import { withNumbers } from '../input.ts';
import { signedIn } from '../signed-in.ts';

interface Ranking {
  Querystring: { Page?: string; PageSize?: string; SortDirection?: string; From?: string };
}

export const gamification: FastifyPluginAsync = async (server) => {
  server.addHook('preValidation', signedIn);

  server.get('/operators/:operatorId', ({ operator }) => ({
    id: String(operator.platformId),
    operatorStatus: operator.hasGamification ? 'Enabled' : 'Disabled',
    adminStatus: 'Enabled',
  }));

  /** The app sorts it by the position alone. */
  server.get<Ranking>(
    '/operators/:operatorId/leaderboard',
    withNumbers('Page', 'PageSize'),
    ({ operator, query }, reply) => {
      if (!operator.hasGamification) return reply.code(403).send({ detail: 'There are no points here.' });
      const scores = earners
        .map((earner) => ({ ...earner, points: query.From ? earner.pointsThisMonth : earner.points }))
        .filter(({ points }) => points > 0)
        .sort((one, other) => other.points - one.points);
      const items = scores.map(({ employeeId, firstName, lastName, department, points }) => ({
        position: 1 + scores.findIndex((other) => other.points === points),
        employeeId,
        employeeFirstName: firstName,
        employeeLastName: lastName,
        points,
        departmentName: department,
      }));
      if (query.SortDirection === 'descending') items.reverse();
      const pageSize = Number(query.PageSize ?? 25);
      const start = (Number(query.Page ?? 1) - 1) * pageSize;
      return { items: items.slice(start, start + pageSize), totalCount: items.length };
    },
  );
};
