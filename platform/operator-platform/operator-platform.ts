import type { FastifyPluginAsync } from 'fastify';
import { userApplications } from '../data/applications.ts';
import type { Operator } from '../data/operators.ts';
import { isUser, type Account } from '../data/people.ts';
import { signedIn } from '../signed-in.ts';
import { applicationsOf } from './applications.ts';

const PERMISSIONS = ['operator-applications:list', 'operator-user:view'];

const operatorReply = (operator: Operator, account: Account) => ({
  id: operator.platformId,
  name: operator.name,
  logoPath: operator.icon ?? '',
  isDefault: operator === account.operator,
});

/** The platform's accounts and operators. Learning tokens don't count here. */
export const operatorPlatform: FastifyPluginAsync = async (server) => {
  server.addHook('preValidation', signedIn);
  server.addHook('preValidation', async ({ user }, reply) => {
    if (user.account.signIn === 'learning token')
      return reply.code(401).send({ detail: 'This needs a platform account.' });
  });

  const platformOperators = ({ operators }: Account) => operators.filter(({ platformId }) => platformId);

  server.get('/user/permissions', ({ user: { account } }) => ({
    defaultOperatorId: account.operator.platformId,
    userId: account.userId,
    permissions: {
      internal: [],
      ...Object.fromEntries(platformOperators(account).map(({ platformId }) => [platformId, PERMISSIONS])),
    },
  }));

  server.get('/user/active-operators', ({ user: { account } }) =>
    platformOperators(account).map((operator) => operatorReply(operator, account)),
  );

  server.put('/user/default-operator/:operatorId', ({ operator, user: { account } }) => {
    account.operator = operator;
    return operatorReply(operator, account);
  });

  server.get('/user/applications', () => ({ applications: userApplications }));

  server.get('/v1/operators/:operatorId/applications', ({ operator }) => applicationsOf(operator));

  server.get('/v1/operators/:operatorId/branding', ({ operator }) => ({
    // Without the "#" that the learning service sends.
    backgroundColor: operator.colour?.slice(1) ?? '',
    bannerPath: operator.banner ?? '',
    logoPath: operator.logo ?? '',
    symbolPath: operator.icon ?? '',
  }));

  server.get<{ Params: { userId: string } }>(
    '/operators/:operatorId/users/:userId',
    ({ operator, params, world }, reply) => {
      const person = world.data.people
        .filter(isUser)
        .find(({ account }) => account.userId === params.userId && account.operators.includes(operator));
      if (!person) return reply.code(404).send({ detail: 'No such user at this operator.' });
      const { firstName, lastName, job, account } = person;
      return { id: account.userId, firstName, lastName, email: account.email, employeeJobTitle: job };
    },
  );
};
