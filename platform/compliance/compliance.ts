import type { FastifyPluginAsync } from 'fastify';
import { overviewDetails, procedureUpdates } from '../data/compliance.ts';
import { signedIn, withProduct } from '../signed-in.ts';

export const compliance: FastifyPluginAsync = async (server) => {
  server.addHook('preValidation', signedIn);
  server.addHook('preValidation', withProduct('hasCompliance'));

  server.get('/OrvelPavo/overview-details', () => overviewDetails);

  // Managers look after every house.
  server.get('/OrvelPavo/procedure-updates', ({ user }) => ({
    ProcedureUpdates: procedureUpdates.filter(
      ({ LocationId }) => user.department === 'Management' || LocationId === user.house.id,
    ),
  }));
};
