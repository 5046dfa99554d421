/*
 * Tells the app who the signed-in person is and handles the training records that wait for them.
 * The profile, access code and external id are derived from the user on each request. The records
 * live in world.data: the list shows those that the person owns, and a post to the address given
 * with a record takes it off the list.
 */
import type { FastifyPluginAsync } from 'fastify';
import { accessCode } from './access-code.ts';

const TRAINING_RECORDS = '/v1/lxp/share-training-records';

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

  // The address sent with each record carries the prefix "/api", which the route below is
  // registered without.
  server.get(TRAINING_RECORDS, ({ user, world }) =>
    world.data.trainingRecords
      .filter(({ owner }) => owner === user.id)
      .map(({ id, job, branch, company }) => ({
        first_name: user.firstName,
        last_name: user.lastName,
        job_title: job,
        branch_name: branch,
        company_name: company,
        copy_training_url: `/api${TRAINING_RECORDS}/${id}/`,
      })),
  );

  // The owner is part of the search, so the record of another person gives the same 404 as an
  // unknown id.
  server.post<{ Params: { id: string } }>(`${TRAINING_RECORDS}/:id`, ({ params, user, world }, reply) => {
    const copied = world.data.trainingRecords.find(
      ({ id, owner }) => String(id) === params.id && owner === user.id,
    );
    if (!copied) return reply.code(404).send({ detail: 'No such training records.' });
    // Compares the object itself, so exactly one record goes. A repeated request then gets 404.
    world.data.trainingRecords = world.data.trainingRecords.filter((records) => records !== copied);
    return {};
  });
};
