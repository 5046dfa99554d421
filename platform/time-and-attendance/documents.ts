import type { FastifyPluginAsync } from 'fastify';
import { documentAddress } from '../data/documents.ts';
import { withFields } from '../input.ts';

export const documents: FastifyPluginAsync = async (server) => {
  server.post(
    '/v5/api/EmployeeDocumentation/DocumentsInfo',
    withFields({ EmployeeId: 'number', Skip: 'number', Top: 'number', OrderBy: 'string' }),
    ({ user }) => user.account.work.documents,
  );

  server.get<{ Querystring: { id: string } }>('/v5/api/File/DownloadUrlFile', ({ query, user }, reply) => {
    const isTheirs = user.account.work.documents.some(({ Id }) => String(Id) === query.id);
    return isTheirs
      ? documentAddress('staff-document.pdf')
      : reply.code(404).send({ Message: 'There is no such document.' });
  });
};
