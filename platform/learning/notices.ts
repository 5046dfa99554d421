import type { FastifyPluginAsync } from 'fastify';
import type { Learning } from '../data/assignments.ts';
import { noticeCategories } from '../data/notices.ts';
import { isFound } from '../lists.ts';
import { withFavourites } from './favourites.ts';
import { assignedItem } from './item-details.ts';

interface OneNotice {
  Params: { id: string };
}

/** What the person has to read, and what they have signed. */
export const noticeboard: FastifyPluginAsync = async (server) => {
  const findNotice = ({ notices }: Learning, id: string) =>
    notices.find((notice) => String(notice.id) === id);
  const noSuchNotice = { detail: 'There is no such notice.' };

  server.get('/v1/lxp/category', ({ user }) =>
    noticeCategories.flatMap((category) => {
      const notices = user.account.learning.notices.filter(({ category_id }) => category_id === category.id);
      if (!notices.length) return [];
      return {
        ...category,
        unread_items: notices.filter(({ status }) => status === 'Unread').length,
        signoff_required: notices.filter(({ signoff_required }) => signoff_required).length,
      };
    }),
  );

  server.get<{ Querystring: { search?: string } }>('/v1/lxp/noticeboard', ({ query, user }) => {
    const { learning } = user.account;
    const found = learning.notices.filter(({ title, description }) =>
      isFound(query.search, title, description),
    );
    return withFavourites(found, learning);
  });

  server.get<OneNotice>('/v1/lxp/noticeboard/:id', ({ params, user }, reply) => {
    const { learning } = user.account;
    const notice = findNotice(learning, params.id);
    return notice ? withFavourites([notice], learning)[0] : reply.code(404).send(noSuchNotice);
  });

  server.patch<OneNotice>('/v1/lxp/noticeboard/:id/mark_as_read', ({ params, user }, reply) => {
    const { learning } = user.account;
    const notice = findNotice(learning, params.id);
    if (!notice) return reply.code(404).send(noSuchNotice);
    notice.status = 'Read';
    const item = assignedItem(learning, 'noticeboard', params.id);
    if (item) item.status = notice.signoff_required ? 'Read' : 'Complete';
    return {};
  });

  server.get<OneNotice>('/v1/lxp/noticeboard/:id/signoff', ({ params, user }, reply) => {
    const { learning } = user.account;
    const notice = findNotice(learning, params.id);
    if (!notice) return reply.code(404).send(noSuchNotice);
    notice.signoff_required = false;
    const item = assignedItem(learning, 'noticeboard', params.id);
    if (item) item.status = 'Complete';
    return {};
  });
};
