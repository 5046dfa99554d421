import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import { SERVICES_ORIGIN } from '../addresses.ts';
import { challenges } from '../data/leaderboards.ts';
import { exploreItems } from '../data/library.ts';
import { isUser } from '../data/people.ts';
import { page } from '../page.ts';
import { accessCode } from './access-code.ts';
import { assignedItem } from './item-details.ts';

interface Visit {
  Params: { id: string };
  Querystring: { access_code?: string };
}

export const modulePage = (id: number) => `${SERVICES_ORIGIN}/services/learning-pages/modules/${id}`;

/** Stands for the place where online modules run. The access code in the address tells who learns. */
export const learningPages: FastifyPluginAsync = async (server) => {
  /** Gives the title of the module, and none to strangers. */
  const study = ({ params, query, world }: FastifyRequest<Visit>, status: string) => {
    const user = world.data.people.filter(isUser).find((person) => accessCode(person) === query.access_code);
    if (!user) return undefined;
    const module = assignedItem(user.account.learning, 'module', params.id);
    if (module && module.status !== 'Complete') module.status = status;
    return (module ?? [...exploreItems, ...challenges].find(({ id }) => String(id) === params.id))?.title;
  };
  const closed = page('This module is closed', '<p>The address has no access code that fits.</p>');

  server.get<Visit>('/modules/:id', (request, reply) => {
    const title = study(request, 'In Progress');
    reply.type('text/html');
    if (!title) return reply.code(403).send(closed);
    return reply.send(page(title, '<form method="post"><button>Finish the module</button></form>'));
  });

  server.post<Visit>('/modules/:id', (request, reply) => {
    const title = study(request, 'Complete');
    reply.type('text/html');
    if (!title) return reply.code(403).send(closed);
    return reply.send(page(title, '<p>Well done! You can close this page.</p>'));
  });
};
