import type { FastifyPluginAsync } from 'fastify';
import { findUser } from '../data/people.ts';
import { withFields } from '../input.ts';
import { expiredPage, signInPage } from './pages.ts';
import { BASE_PATH, provider } from './provider.ts';

/** Sign-in with a platform account: the provider and its sign-in page. */
export const singleSignOn: FastifyPluginAsync = async (server) => {
  const provide = provider.callback();

  server.all('/*', (request, reply) => {
    reply.hijack();
    // The provider reads its mount path off the first two, as under a router.
    const { url = '' } = request.raw;
    Object.assign(request.raw, { originalUrl: url, url: url.slice(BASE_PATH.length), body: request.body });
    void provide(request.raw, reply.raw);
  });

  server.get('/sign-in/:id', async (request, reply) => {
    const isOpen = await provider.interactionDetails(request.raw, reply.raw).catch(() => undefined);
    return reply.type('text/html').send(isOpen ? signInPage() : expiredPage);
  });

  server.post<{ Body: { email: string; password: string } }>(
    '/sign-in/:id',
    withFields({ email: 'string', password: 'string' }),
    async ({ body, raw, world }, reply) => {
      const user = findUser(world.data.people, body.email, body.password);
      reply.type('text/html');
      if (!user || user.account.signIn === 'learning token')
        return reply.code(400).send(signInPage('Wrong email or password.', body.email));
      if (user.account.mustRenewPassword)
        return reply.code(400).send(signInPage('Your password has to be renewed first.', body.email));
      const result = { login: { accountId: user.account.userId } };
      const next = await provider.interactionResult(raw, reply.raw, result).catch(() => undefined);
      return next ? reply.redirect(next, 303) : reply.code(400).send(expiredPage);
    },
  );
};
