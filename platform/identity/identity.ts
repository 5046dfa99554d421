import type { FastifyPluginAsync } from 'fastify';
import { findUser, isUser } from '../data/people.ts';
import { withFields } from '../input.ts';
import { accessCode } from '../learning/access-code.ts';

/** Sign-in by password. */
export const identity: FastifyPluginAsync = async (server) => {
  server.post<{ Body: { email: string; password: string } }>(
    '/api/auth/1/login',
    withFields({ email: 'string', password: 'string' }),
    ({ body, world }, reply) => {
      const user = findUser(world.data.people, body.email, body.password);
      if (!user || user.account.signIn === 'single sign-on')
        return reply.code(400).send({ detail: 'invalid_username_or_password' });
      if (user.account.mustRenewPassword)
        return reply.code(400).send({ detail: 'os-password-reset-required' });
      return { ...world.tokens.issue(user), access_code: accessCode(user) };
    },
  );

  // Unlike the first reply, this one carries no access code.
  server.post<{ Body: { refresh_token: string } }>(
    '/api/auth/1/refresh',
    withFields({ refresh_token: 'string' }),
    ({ body, world }, reply) =>
      world.tokens.renew(body.refresh_token) ?? reply.code(400).send({ error: 'invalid_grant' }),
  );

  // Nobody reads mail here, so the password counts as renewed at once. It stays the same.
  server.post<{ Body: { email: string } }>(
    '/reset-password',
    withFields({ email: 'string' }),
    ({ body, world }) => {
      const user = world.data.people.filter(isUser).find(({ account }) => account.email === body.email);
      if (user) user.account.mustRenewPassword = false;
      return {};
    },
  );
};
