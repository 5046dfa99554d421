import type { FastifyPluginAsync } from 'fastify';
import { articles } from '../data/assistant.ts';
import { page } from '../page.ts';

/** The help pages behind "Learn more", which open in a window of their own. */
export const assistantPages: FastifyPluginAsync = async (server) => {
  server.get<{ Params: { name: string } }>('/:name', ({ params }, reply) => {
    const article = articles.find(({ name }) => name === params.name);
    if (!article) return reply.callNotFound();
    return reply.type('text/html').send(page(article.title, `<p>${article.text}</p>`));
  });
};
