/*
 * Lets colleagues thank one another, singly or as a group, and like or answer such thanks. Both
 * kinds share one array, but ids are counted per kind, so a lookup needs the kind and the id
 * together. Giving one uses up one of the giver's remaining recognitions and raises the count of
 * each receiver. The lists share one helper, and the routes for likes and answers are made in a
 * loop over the kinds.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import {
  SURVEYED_REASON,
  recognitionReasons,
  surveyAfterRecognition,
  type Recognition,
} from '../data/recognitions.ts';
import { withFields, withNumbers } from '../input.ts';
import { pageOf } from '../lists.ts';
import { personReply } from './employee-replies.ts';

interface RecognitionRequest {
  Params: { id: string };
}

interface ListRequest {
  Params: { id: string };
  Querystring: { page?: string };
}

const NO_SUCH_RECOGNITION = { detail: 'No such recognition.' };

/**
 * These values are also part of the route paths, so renaming one changes the addresses that
 * clients call.
 */
const KINDS = ['internal', 'groupal'] as const;

function recognitionReply(recognition: Recognition, { user, world }: FastifyRequest) {
  const { answers, from, to } = recognition;
  // The result follows the order of people, not of the ids, and ids that match nobody drop out.
  const findPeople = (ids: number[]) =>
    world.data.people.filter(({ id }) => ids.includes(id)).map(personReply);
  const reason = recognitionReasons.find(({ id }) => id === recognition.reason)!;
  const ownAnswer = answers.find((answer) => answer.from === user.id);
  const shared = {
    id: recognition.id,
    reason: { title: reason.name, image_url: reason.image_url },
    comment: recognition.comment,
    created_at: recognition.created_at,
    likes_count: recognition.likes_count,
    current_user_like: recognition.likedBy.includes(user.id),
    employee_creator: findPeople([from])[0],
  };
  // The route for this kind passes a single receiver, so the first answer and the first person are
  // enough.
  if (recognition.kind === 'internal')
    return { ...shared, response: answers[0] ?? null, employee_recognized: findPeople(to)[0] };
  // Here response is the user's own answer, while responses holds everybody's. Once the user has
  // answered, can_reply is false.
  return {
    ...shared,
    response: ownAnswer ?? null,
    can_reply: to.includes(user.id) && !ownAnswer,
    group_name: recognition.groupName,
    group_image_url: null,
    employees_recognized: findPeople(to),
    responses: answers.map((answer) => ({ ...answer, employee: findPeople([answer.from])[0] })),
  };
}

/** What colleagues thank one another for, and what comes back. */
export const recognitions: FastifyPluginAsync = async (server) => {
  // Filters, cuts out the page and wraps each item under a key that names its kind, such as
  // groupal_recognition, so that clients can tell the two apart in a mixed list.
  const list = (request: FastifyRequest<ListRequest>, isListed: (recognition: Recognition) => boolean) => {
    const { items, pagination } = pageOf(request.world.data.recognitions.filter(isListed), request.query);
    const replies = items.map((recognition) => ({
      recognition_object: { [`${recognition.kind}_recognition`]: recognitionReply(recognition, request) },
    }));
    return { recognitions: replies, pagination };
  };

  server.get<ListRequest>('/v1/eng/recognitions/timeline', withNumbers('page'), (request) =>
    list(request, () => true),
  );
  server.get<ListRequest>('/v1/eng/employees/:id/recognitions/received', withNumbers('page'), (request) =>
    list(request, ({ to }) => to.includes(Number(request.params.id))),
  );
  server.get<ListRequest>('/v1/eng/employees/:id/recognitions/sent', withNumbers('page'), (request) =>
    list(request, ({ from }) => from === Number(request.params.id)),
  );
  server.get('/v1/eng/recognition_reasons', () => recognitionReasons);

  /** Nothing when the user has given all theirs away, or thanks nobody. */
  function add(
    { user, world }: FastifyRequest,
    words: Pick<Recognition, 'kind' | 'reason' | 'to' | 'groupName' | 'comment'>,
  ) {
    const { people, recognitions: known } = world.data;
    // One unknown id, or the giver's own, refuses the whole group. For an empty list every gives
    // true, hence the separate test of the length below.
    const isKnown = words.to.every((id) => id !== user.id && people.some((person) => person.id === id));
    // All the checks come before the first change, so a refusal leaves the list, the counts and
    // the giver's balance as they were.
    if (!user.account.remainingRecognitions || !words.to.length || !isKnown) return undefined;
    const ids = known.filter(({ kind }) => kind === words.kind).map(({ id }) => id);
    // With internal ids 1 and 4, the next internal one is 5, even if groupal ids go up to 9. The 0
    // covers a kind that has none yet: its first id is 1, where Math.max without arguments would
    // give -Infinity.
    const id = Math.max(0, ...ids) + 1;
    const created_at = new Date().toISOString();
    known.unshift({ id, from: user.id, created_at, likes_count: 0, likedBy: [], answers: [], ...words });
    // Going through the people and not the ids counts somebody once, even if the list names them
    // twice.
    for (const person of people)
      if (words.to.includes(person.id)) person.recognitionsCount = (person.recognitionsCount ?? 0) + 1;
    // A group costs one recognition, however many people it names. The decrement comes before the
    // value is read, so 3 becomes 2 and the reply says 2.
    return { id, remaining_recognitions_count: --user.account.remainingRecognitions };
  }

  server.post<
    RecognitionRequest & { Body: { recognition_reason_id: number; position: number | null; comment: string } }
  >(
    '/v1/eng/employees/:id/internal_recognitions',
    withFields({ recognition_reason_id: 'number', position: ['number', 'null'], comment: 'string' }),
    (request, reply) => {
      const { recognition_reason_id: reason, comment } = request.body;
      // An id in the path that is no number becomes NaN, matches nobody and is refused by add.
      const added = add(request, { kind: 'internal', reason, to: [Number(request.params.id)], comment });
      if (!added) return reply.code(400).send({ detail: 'Not a colleague, or none left to give.' });
      // One reason brings a survey along with the usual fields; for the others the reply has no
      // survey field.
      return reason === SURVEYED_REASON ? { ...added, survey: surveyAfterRecognition } : added;
    },
  );

  server.post<{
    Body: {
      groupal_recognition: {
        recognition_reason_id: number;
        group_name: string;
        comment: string;
        employee_ids: number[];
      };
    };
  }>('/v1/eng/groupal_recognitions', withFields({ groupal_recognition: 'object' }), (request, reply) => {
    const {
      recognition_reason_id: reason,
      group_name: groupName,
      comment,
      employee_ids: to,
    } = request.body.groupal_recognition;
    // One call for the whole group makes a single recognition with several receivers, which they
    // share along with its likes and answers.
    const added = add(request, { kind: 'groupal', reason, to, groupName, comment });
    return added ?? reply.code(400).send({ detail: 'Not colleagues, or none left to give.' });
  });

  // Each pass has its own path and find, so a handler looks only among recognitions of its own
  // kind, even where another kind has the same id.
  for (const recognitionKind of KINDS) {
    const path = `/v1/eng/${recognitionKind}_recognitions/:id`;
    const find = ({ params, world }: FastifyRequest<RecognitionRequest>) =>
      world.data.recognitions.find(({ id, kind }) => kind === recognitionKind && String(id) === params.id);

    // Only groupal recognitions can be fetched one by one; internal ones come through the lists.
    if (recognitionKind === 'groupal')
      server.get<RecognitionRequest>(path, (request, reply) => {
        const recognition = find(request);
        return recognition
          ? recognitionReply(recognition, request)
          : reply.code(404).send(NO_SUCH_RECOGNITION);
      });

    // Makes two routes, ending in add_like and remove_like, that differ only in the flag handed to
    // vote.
    for (const isLiked of [true, false])
      server.post<RecognitionRequest>(`${path}/${isLiked ? 'add' : 'remove'}_like`, (request, reply) => {
        const recognition = find(request);
        return recognition ? vote(recognition, request, isLiked) : reply.code(404).send(NO_SUCH_RECOGNITION);
      });

    server.post<RecognitionRequest & { Body: { message: string } }>(
      `${path}/response`,
      withFields({ message: 'string' }),
      (request, reply) => {
        const { body, user } = request;
        const recognition = find(request);
        // A recognition that isn't found gives undefined, so it ends in this 403 as well.
        if (!recognition?.to.includes(user.id)) return reply.code(403).send({ detail: 'Not for you.' });
        const answer = { from: user.id, message: body.message, created_at: new Date().toISOString() };
        // The user's earlier answer is dropped first, so each receiver has at most one, and a new
        // message replaces the old one.
        recognition.answers = [...recognition.answers.filter(({ from }) => from !== user.id), answer];
        return reply.code(204).send();
      },
    );
  }
};

/** Counts the user's like, or takes it back. */
export function vote(
  liked: { likes_count: number; likedBy: number[] },
  { user }: FastifyRequest,
  isLiked: boolean,
) {
  // Acts only when the wish differs from what is stored, so repeating a like or its removal
  // changes nothing. This keeps likes_count in step with likedBy: a second like would otherwise
  // count twice.
  if (liked.likedBy.includes(user.id) !== isLiked) {
    liked.likes_count += isLiked ? 1 : -1;
    liked.likedBy = isLiked ? [...liked.likedBy, user.id] : liked.likedBy.filter((id) => id !== user.id);
  }
  return { likes_count: liked.likes_count };
}
