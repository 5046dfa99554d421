import { readFile } from 'node:fs/promises';
import type { FastifyPluginAsync } from 'fastify';
import { APP_ORIGIN } from '../addresses.ts';

/** The address of a drawing in `pictures/`. */
export const picture = (name: string) => `${APP_ORIGIN}/services/pictures/${name}.svg`;

export const pictures: FastifyPluginAsync = async (server) => {
  server.get<{ Params: { name: string } }>('/:name(^[a-z-]+).svg', async ({ params }, reply) => {
    const drawing = await readFile(new URL(`pictures/${params.name}.svg`, import.meta.url)).catch(
      () => undefined,
    );
    return drawing ? reply.type('image/svg+xml').send(drawing) : reply.callNotFound();
  });
};
