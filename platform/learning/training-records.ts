import type { FastifyPluginAsync } from 'fastify';

const PATH = '/v1/lxp/share-training-records';

export const trainingRecordsRoutes: FastifyPluginAsync = async (server) => {
  server.get(PATH, ({ user, world }) =>
    world.data.trainingRecords
      .filter(({ owner }) => owner === user.id)
      .map(({ id, job, branch, company }) => ({
        first_name: user.firstName,
        last_name: user.lastName,
        job_title: job,
        branch_name: branch,
        company_name: company,
        copy_training_url: `/api${PATH}/${id}/`,
      })),
  );

  server.post<{ Params: { id: string } }>(`${PATH}/:id`, ({ params, user, world }, reply) => {
    const copied = world.data.trainingRecords.find(
      ({ id, owner }) => String(id) === params.id && owner === user.id,
    );
    if (!copied) return reply.code(404).send({ detail: 'No such training records.' });
    world.data.trainingRecords = world.data.trainingRecords.filter((records) => records !== copied);
    return {};
  });
};
