import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import type { Review } from '../data/reviews.ts';
import { withNumbers } from '../input.ts';
import { pageOf } from '../lists.ts';
import { personReply } from './employee-replies.ts';
import { vote } from './recognitions.ts';

interface ReviewRequest {
  Params: { id: string };
  Querystring: { page?: string };
}

function reviewReply({ employee, guest, likedBy, ...review }: Review, { user, world }: FastifyRequest) {
  const person = world.data.people.find(({ id }) => id === employee)!;
  const initials = guest?.name.replace(/(.)\S* (.).*/, '$1$2');
  return {
    ...review,
    current_user_like: likedBy.includes(user.id),
    user_creator: guest && { id: guest.id, full_name: guest.name, name_initials: initials, avatar_url: null },
    employee_rated: { ...personReply(person), company: { ...person.house, avatar_url: null } },
  };
}

/** What guests say. */
export const reviews: FastifyPluginAsync = async (server) => {
  const list = (request: FastifyRequest<ReviewRequest>, isListed: (review: Review) => boolean) => {
    const { items, pagination } = pageOf(request.world.data.reviews.filter(isListed), request.query);
    return { reviews: items.map((review) => reviewReply(review, request)), pagination };
  };

  server.get<ReviewRequest>('/v1/eng/reviews/timeline', withNumbers('page'), (request) =>
    list(request, () => true),
  );
  server.get<ReviewRequest>('/v1/eng/employees/:id/reviews/received', withNumbers('page'), (request) =>
    list(request, ({ employee }) => String(employee) === request.params.id),
  );

  for (const isLiked of [true, false])
    server.post<ReviewRequest>(`/v1/eng/reviews/:id/${isLiked ? 'add' : 'remove'}_like`, (request, reply) => {
      const review = request.world.data.reviews.find(({ id }) => String(id) === request.params.id);
      return review ? vote(review, request, isLiked) : reply.code(404).send({ detail: 'No such review.' });
    });
};
