import type { FastifyPluginAsync } from 'fastify';
import type { ChatDeed } from '../chat/chats.ts';
import { withdraw, type Feature } from '../data/features.ts';
import { isUser } from '../data/people.ts';
import { signIns } from '../data/sign-ins.ts';
import { issueToken } from '../single-sign-on/provider.ts';
import { endWorld, worldOf } from '../world.ts';
import type { Disturbance } from './traffic.ts';

/** Lets a browser test disturb its world and look into it. `e2e/platform.ts` is the way in. */
export const control: FastifyPluginAsync = async (server) => {
  server.addHook('onRequest', async (request) => {
    request.world = worldOf(request.raw);
  });

  server.get('/sign-ins', () => signIns);
  // For pages without a sign-in.
  server.get<{ Querystring: { email: string } }>('/token', ({ query, world }, reply) => {
    const user = world.data.people.filter(isUser).find(({ account }) => account.email === query.email);
    return user ? issueToken(user.account.userId) : reply.callNotFound();
  });

  server.get<{ Querystring: { to: string } }>('/calls', ({ query, world }) =>
    world.traffic.callsTo(query.to),
  );
  server.get('/unknown-calls', ({ world }) => world.traffic.unknownCalls);

  server.post<{ Body: Disturbance }>('/disturbances', async ({ body, world }) => world.traffic.disturb(body));
  server.post('/release', async ({ world }) => world.traffic.release());
  server.delete('/disturbances', async ({ world }) => world.traffic.clearDisturbances());
  server.post<{ Body: Feature[] }>('/withdrawn-features', async ({ body, world }) => {
    const operators = world.data.people.filter(isUser).flatMap(({ account }) => account.operators);
    for (const feature of body) operators.forEach(withdraw[feature]);
  });
  server.post<{ Body: ChatDeed }>('/chat-deeds', async ({ body, world }) => world.chats.play(body));
  server.delete('/chat-connections', async ({ world }) => world.chats.dropConnections());
  server.post('/expire-tokens', async ({ world }) => {
    world.tokens.expire();
    world.chats.expireTokens();
  });
  server.delete('/world', async ({ raw }) => endWorld(raw));
};
