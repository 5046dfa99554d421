import type { FastifyPluginAsync } from 'fastify';
import { accessCode } from './access-code.ts';

export const learner: FastifyPluginAsync = async (server) => {
  server.get('/v1/lxp/learner-info', ({ user }) => ({
    forename: user.firstName,
    surname: user.lastName,
    email: user.account.email,
    department: user.department,
    job_title: user.job,
    branch: user.house.name,
    start_date: user.startDate,
    job_role_tags: [user.job, user.department],
  }));

  server.get('/v1/lxp/access-code', ({ user }) => ({ access_code: accessCode(user) }));
  server.get('/v1/external-user-id', ({ user }) => ({ external_user_id: `learner-${user.id}` }));
};
