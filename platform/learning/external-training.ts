/*
 * Shows people their external trainings with the sessions of each, and takes in their proof of
 * attendance. The list and the detail route read the person's assignments, while sessionsOf joins
 * a training's session ids with the world's sessions and the person's bookings. An upload is added
 * to the same externalTrainings record that the detail route sends, so it appears there
 * afterwards.
 */
import type { FastifyPluginAsync } from 'fastify';
import type { Learning } from '../data/assignments.ts';
import { documentAddress } from '../data/documents.ts';
import type { World } from '../world.ts';
import { isFavourite } from './favourites.ts';
import { assignedItem } from './item-details.ts';
import { toBookingReply } from './training-sessions.ts';
import { storeUpload, withUpload, type Upload } from './uploads.ts';

const assignedTrainings = ({ required, recommended }: Learning) =>
  [...required, ...recommended].filter(({ resource_type }) => resource_type === 'external_training');

/** The sessions of a training: those that the person comes to, and those that are still open. */
function sessionsOf(trainingSessions: number[], learning: Learning, { data }: World) {
  // The result has the order of the world's sessions, not that of the ids given.
  const sessions = data.trainingSessions.filter(({ id }) => trainingSessions.includes(id));
  // bookedSessions maps a booking id to a session id. Object keys are text, so the booking id is
  // turned back into a number.
  const bookings = Object.entries(learning.bookedSessions).map(([id, session]) => ({
    id: Number(id),
    session,
  }));
  // With sessions 4 and 5 and the bookings { 9: 5 }, session 4 is upcoming and session 5 is booked
  // under booking 9. A booking for another training matches no session here and adds nothing.
  return {
    upcoming_sessions: sessions.filter(({ id }) => !bookings.some(({ session }) => session === id)),
    booked_sessions: bookings.flatMap(({ id, session }) =>
      sessions.filter((other) => other.id === session).map((found) => toBookingReply(id, found, learning)),
    ),
  };
}

/** Training that people take elsewhere, and the proof of it. */
export const externalTraining: FastifyPluginAsync = async (server) => {
  const refusal = { detail: 'There is no such training.' };

  server.get('/v1/lxp/external-training', ({ user: { account } }) =>
    assignedTrainings(account.learning).map((item) => ({
      id: item.id,
      title: item.title,
      status: item.status,
      due_date: item.due_date,
      image_url: item.image_url,
      favourite: isFavourite(item, account.learning),
    })),
  );

  server.get<{ Params: { id: string } }>(
    '/v1/lxp/external-training/:id',
    ({ params, user, world }, reply) => {
      const { learning } = user.account;
      // assignedItem also searches the planned items, which the list above leaves out.
      const item = assignedItem(learning, 'external_training', params.id);
      if (!item) return reply.code(404).send(refusal);
      // Takes the bare session ids out of the rest, as the reply carries full sessions instead.
      // Without a record both session lists are empty.
      const { sessions = [], ...training } = learning.externalTrainings[item.id] ?? {};
      return {
        id: item.id,
        title: item.title,
        status: item.status,
        due_date: item.due_date,
        ...training,
        ...sessionsOf(sessions, learning, world),
      };
    },
  );

  // The body is one JSON string, quotes included, not an object. It is encoded by hand because
  // Fastify does not quote a string payload.
  server.get<{ Params: { name: string } }>('/v1/lxp/certificates/:name', ({ params }, reply) =>
    reply.type('application/json').send(JSON.stringify(documentAddress(params.name))),
  );

  server.post<{ Body: Upload & { trainee_external_training: string } }>(
    '/v1/lxp/trainee-external-training-attachment',
    withUpload('trainee_external_training'),
    ({ body, user, world }, reply) => {
      // The form field is text. If it is not a number, the key becomes NaN, no training is found
      // and the reply is 404.
      const training = user.account.learning.externalTrainings[Number(body.trainee_external_training)];
      if (!training?.allow_trainee_upload) return reply.code(404).send(refusal);
      // Both checks come before storeUpload, so a refused or empty file is never stored.
      if (!body.file.size) return reply.code(400).send({ detail: 'The file is empty.' });
      training.trainee_uploads = [...(training.trainee_uploads ?? []), storeUpload(body, world)];
      return reply.code(201).send();
    },
  );
};
