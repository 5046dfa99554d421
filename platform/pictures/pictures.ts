import { readFile } from 'node:fs/promises';
import type { FastifyPluginAsync } from 'fastify';

const TYPES = { webp: 'image/webp', svg: 'image/svg+xml', mp4: 'video/mp4' };

export const pictures: FastifyPluginAsync = async (server) => {
  server.get<{ Params: { name: string; type: keyof typeof TYPES } }>(
    '/:name(^[a-z-]+).:type(webp|svg|mp4)',
    async ({ params: { name, type } }, reply) => {
      const file = await readFile(new URL(`../data/pictures/${name}.${type}`, import.meta.url)).catch(
        () => undefined,
      );
      return file ? reply.type(TYPES[type]).send(file) : reply.callNotFound();
    },
  );
};
