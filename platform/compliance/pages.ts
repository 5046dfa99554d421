import type { FastifyPluginAsync } from 'fastify';
import { procedureUpdates } from '../data/compliance.ts';
import { page } from '../page.ts';

/** The compliance service's own pages, which the app opens in a window beside it. */
export const compliancePages: FastifyPluginAsync = async (server) => {
  server.get('/daily-schedule', (_request, reply) =>
    reply.type('text/html').send(page('Today’s tasks', '<p>Here people tick off the checks of the day.</p>')),
  );

  server.get<{ Params: { id: string } }>('/locations/:id/dashboard', ({ params }, reply) => {
    const location = procedureUpdates.find(({ LocationId }) => String(LocationId) === params.id);
    if (!location) return reply.callNotFound();
    const content = '<p>Here people read the procedures that have changed.</p>';
    return reply.type('text/html').send(page(location.LocationName, content));
  });
};
