import type { FastifyPluginAsync } from 'fastify';
import { signedIn } from '../signed-in.ts';

export const gamification: FastifyPluginAsync = async (server) => {
  server.addHook('preValidation', signedIn);

  server.get('/operators/:operatorId', ({ operator }) => ({
    id: String(operator.platformId),
    operatorStatus: operator.hasGamification ? 'Enabled' : 'Disabled',
    adminStatus: 'Enabled',
  }));
};
