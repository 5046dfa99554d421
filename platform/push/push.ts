import type { FastifyPluginAsync } from 'fastify';
import { withFields } from '../input.ts';

/** An outside service: it knows nobody's tokens. */
export const push: FastifyPluginAsync = async (server) => {
  server.post(
    '/api/v1/players',
    withFields({ app_id: 'string', device_type: 'number', external_user_id: 'string' }),
    () => ({ success: true }),
  );
};
