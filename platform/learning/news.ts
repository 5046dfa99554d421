/*
 * Serves the news with the person's bookmarks and everybody's comments. The items themselves are
 * shared and fixed, while the comments live in world.data.newsComments under the item's id.
 * findNews joins the two on each request, so a new comment shows in the count at once.
 */
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import { newsItems } from '../data/library.ts';
import { newsContents } from '../data/news.ts';
import { fullName } from '../data/people.ts';
import { withFields, withNumbers } from '../input.ts';
import { withFavourites } from './favourites.ts';

const PAGE_SIZE = 10;

interface OneItem {
  Params: { id: string };
}

export const news: FastifyPluginAsync = async (server) => {
  const findNews = ({ user, world }: FastifyRequest) =>
    withFavourites(newsItems, user.account.learning).map((item) => ({
      ...item,
      comment_count: world.data.newsComments[item.id]?.length ?? 0,
    }));
  const noSuchItem = { detail: 'There is no such item.' };

  server.get('/', (request) => ({ results: findNews(request) }));

  // The preview address sends the same reply as the item itself.
  for (const path of ['/:id', '/:id/preview']) {
    server.get<OneItem>(path, (request, reply) => {
      const item = findNews(request).find(({ id }) => String(id) === request.params.id);
      if (!item) return reply.code(404).send(noSuchItem);
      // An item without a text of its own shows its description as a single paragraph.
      return { ...item, news_content: newsContents[item.id] ?? `<p>${item.description}</p>` };
    });
  }

  server.get<OneItem & { Querystring: { page?: string } }>(
    '/:id/comments',
    withNumbers('page'),
    ({ params, query, world }) => {
      // An item without comments gives an empty page, not a 404.
      const comments = world.data.newsComments[Number(params.id)] ?? [];
      const page = Number(query.page ?? 1);
      // A page exists if its first comment does. With 25 comments page 3 starts at 20 and has an
      // address, while page 4 would start at 30 and gives null, as does page 0.
      const addressOf = (number: number) =>
        number > 0 && (number - 1) * PAGE_SIZE < comments.length
          ? `https://learning.example/v1/lxp/news/${params.id}/comments?page=${number}`
          : null;
      return {
        count: comments.length,
        next: addressOf(page + 1),
        previous: addressOf(page - 1),
        results: comments.slice((page - 1) * PAGE_SIZE, page * PAGE_SIZE),
      };
    },
  );

  server.post<OneItem & { Body: { comment: string } }>(
    '/:id/comments',
    withFields({ comment: 'string' }),
    ({ body, params, user, world }, reply) => {
      const id = Number(params.id);
      // Checked before writing, so that no comments pile up under an id without news.
      if (!newsItems.some((item) => item.id === id)) return reply.code(404).send(noSuchItem);
      const comment = {
        user: fullName(user),
        comment: body.comment,
        submit_date: new Date().toISOString(),
      };
      // The newest comment goes to the front, so page 1 starts with it. The first comment on an
      // item also creates its list.
      world.data.newsComments[id] = [comment, ...(world.data.newsComments[id] ?? [])];
      return comment;
    },
  );
};
