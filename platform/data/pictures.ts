import { readFile } from 'node:fs/promises';
import type { FastifyPluginAsync } from 'fastify';
import { APP_ORIGIN } from '../addresses.ts';

/** The address of a drawing in `pictures/`. */
export const picture = (name: string) => `${APP_ORIGIN}/services/pictures/${name}.svg`;

/** The address of a short film there. */
export const film = (name: string) => `${APP_ORIGIN}/services/pictures/${name}.mp4`;

const TYPES = { svg: 'image/svg+xml', mp4: 'video/mp4' };

export const pictures: FastifyPluginAsync = async (server) => {
  server.get<{ Params: { name: string; type: keyof typeof TYPES } }>(
    '/:name(^[a-z-]+).:type(svg|mp4)',
    async ({ params: { name, type } }, reply) => {
      const file = await readFile(new URL(`pictures/${name}.${type}`, import.meta.url)).catch(
        () => undefined,
      );
      return file ? reply.type(TYPES[type]).send(file) : reply.callNotFound();
    },
  );
};
