import type { FastifyPluginAsync } from 'fastify';
import { keepUpload } from '../documents/documents.ts';
import { withFields } from '../input.ts';

/** A picture arrives as a data address, which is a third longer than the file. */
const LARGEST_PICTURE = 2_000_000;

/** Keeps the pictures of groups. The chat service only knows their addresses. */
export const chatPictures: FastifyPluginAsync = async (server) => {
  server.post<{ Body: { chat_id: string; image: string } }>(
    '/v1/eng/channels/upload_image',
    { ...withFields({ chat_id: 'string', image: 'string' }), bodyLimit: LARGEST_PICTURE },
    ({ body: { chat_id, image }, world }, reply) => {
      const [, content] = /^data:[^,]*;base64,(.+)$/.exec(image) ?? [];
      if (!content) return reply.code(400).send({ detail: 'That is no picture.' });
      return { url: keepUpload(new File([Buffer.from(content, 'base64')], chat_id), world).url };
    },
  );
};
