import type { FastifyPluginAsync } from 'fastify';
import type { Learning } from '../data/assignments.ts';
import { companyRating } from '../data/competences.ts';
import { withFields } from '../input.ts';
import { assignedItem, toItemDetails } from './item-details.ts';
import { storeUpload, withUpload, type Upload } from './uploads.ts';

function competenceReply(id: string, learning: Learning) {
  const item = assignedItem(learning, 'competence', id);
  return item && { ...toItemDetails(item, learning), ...learning.competences[item.id] };
}

/** Skills that people rate themselves in and bring evidence for. */
export const competences: FastifyPluginAsync = async (server) => {
  const refusal = { detail: 'There is no such competence.' };

  server.get('/v1/lxp/company-rating', () => companyRating);

  server.get('/v1/lxp/trainee-competences', ({ user: { account } }) =>
    [...account.learning.required, ...account.learning.recommended]
      .filter(({ resource_type }) => resource_type === 'competence')
      .map((item) => toItemDetails(item, account.learning)),
  );

  server.get<{ Params: { id: string } }>(
    '/v1/lxp/trainee-competences/:id',
    ({ params, user }, reply) =>
      competenceReply(params.id, user.account.learning) ?? reply.code(404).send(refusal),
  );

  server.patch<{ Params: { id: string }; Body: { learner_self_rating: number } }>(
    '/v1/lxp/trainee-competences/:id/rating',
    withFields({ learner_self_rating: 'number' }),
    ({ body, params, user }, reply) => {
      const { learning } = user.account;
      const competence = learning.competences[Number(params.id)];
      if (!competence?.allow_learner_rating) return reply.code(404).send(refusal);
      competence.learner_self_rating = body.learner_self_rating;
      return competenceReply(params.id, learning);
    },
  );

  server.post<{ Body: Upload & { trainee_competence: string } }>(
    '/v1/lxp/trainee-competence-attachment',
    withUpload('trainee_competence'),
    ({ body, user, world }, reply) => {
      const competence = user.account.learning.competences[Number(body.trainee_competence)];
      if (!competence?.allow_trainee_upload) return reply.code(404).send(refusal);
      if (!body.file.size) return reply.code(400).send({ detail: 'The file is empty.' });
      competence.trainee_uploads = [...(competence.trainee_uploads ?? []), storeUpload(body, world)];
      return reply.code(201).send();
    },
  );

  server.delete<{ Params: { id: string } }>(
    '/v1/lxp/trainee-competence-attachment/:id',
    ({ params, user }, reply) => {
      const isMeant = ({ id }: { id: number }) => String(id) === params.id;
      const competence = Object.values(user.account.learning.competences).find(({ trainee_uploads }) =>
        trainee_uploads?.some(isMeant),
      );
      if (!competence) return reply.code(404).send({ detail: 'There is no such file.' });
      competence.trainee_uploads = competence.trainee_uploads!.filter((upload) => !isMeant(upload));
      return reply.code(204).send();
    },
  );
};
