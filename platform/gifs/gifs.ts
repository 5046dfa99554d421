import type { FastifyPluginAsync } from 'fastify';
import { SERVICES_ORIGIN } from '../addresses.ts';
import { isFound } from '../lists.ts';

const ADDRESS = `${SERVICES_ORIGIN}/services/gifs`;

const GIFS = [
  { id: 'party', title: 'Party time', emoji: '🎉', ground: '#ffe1a8', height: 240 },
  { id: 'coffee', title: 'Coffee first', emoji: '☕', ground: '#e7d3c4', height: 300 },
  { id: 'applause', title: 'Applause for the kitchen', emoji: '👏', ground: '#cfe8ff', height: 200 },
  { id: 'pizza', title: 'Pizza for the late shift', emoji: '🍕', ground: '#ffd0c2', height: 260 },
  { id: 'thanks', title: 'Thank you', emoji: '💜', ground: '#e6dcff', height: 240 },
  { id: 'dance', title: 'Friday dance', emoji: '💃', ground: '#ffd3e8', height: 320 },
  { id: 'sunset', title: 'Terrace at sunset', emoji: '🌇', ground: '#ffd9b0', height: 220 },
  { id: 'cocktail', title: 'Cheers', emoji: '🍹', ground: '#cdf3e1', height: 260 },
];

const gifReply = ({ id, title }: (typeof GIFS)[number]) => {
  const url = `${ADDRESS}/media/${id}`;
  const rendition = { url };
  return {
    id,
    title,
    url: `${ADDRESS}/pages/${id}`,
    images: {
      original: { url, webp: url },
      fixed_height: rendition,
      fixed_height_small: rendition,
      fixed_height_downsampled: rendition,
      fixed_width: rendition,
      fixed_width_small: rendition,
      fixed_width_downsampled: rendition,
    },
  };
};

const drawGif = ({ emoji, ground, height }: (typeof GIFS)[number]) => `
<svg xmlns="http://www.w3.org/2000/svg" width="320" height="${height}" viewBox="0 0 320 ${height}">
  <rect width="320" height="${height}" fill="${ground}"/>
  <text x="160" y="${height / 2 + 40}" font-size="110" text-anchor="middle">${emoji}
    <animateTransform attributeName="transform" type="translate" values="0 0;0 -24;0 0" dur="0.8s" repeatCount="indefinite"/>
  </text>
</svg>`;

/** As many as are asked for: the service seldom runs out of them. */
const answer = (found: typeof GIFS, limit = '25') => ({
  data: Array.from({ length: found.length && Number(limit) }, (_, index) => {
    const gif = gifReply(found[index % found.length]);
    const round = Math.floor(index / found.length);
    return round ? { ...gif, id: `${gif.id}-${round}`, title: `GIF ${index + 1}` } : gif;
  }),
});

/** What the chat's command sends: the first that fits, or any. */
export function findGif(search: string) {
  const { id, title } = GIFS.find((gif) => isFound(search, gif.title)) ?? GIFS[0];
  const url = `${ADDRESS}/media/${id}`;
  return { type: 'giphy', title, title_link: `${ADDRESS}/pages/${id}`, thumb_url: url };
}

/** The GIF service. Its pictures are drawings that move. */
export const gifs: FastifyPluginAsync = async (server) => {
  server.get<{ Querystring: { limit?: string } }>('/v1/gifs/trending', ({ query }) =>
    answer(GIFS, query.limit),
  );

  server.get<{ Querystring: { limit?: string; q?: string } }>('/v1/gifs/search', ({ query }) => {
    const found = GIFS.filter(({ title }) => isFound(query.q, title));
    return answer(found, query.limit);
  });

  server.get<{ Params: { id: string } }>('/media/:id', ({ params }, reply) => {
    const gif = GIFS.find(({ id }) => id === params.id);
    return gif ? reply.type('image/svg+xml').send(drawGif(gif)) : reply.callNotFound();
  });
};
