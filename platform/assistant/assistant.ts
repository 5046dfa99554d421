import type { FastifyPluginAsync } from 'fastify';
import { featuresOf, hasAssistant, SPOKEN_QUESTION } from '../data/assistant.ts';
import { withFields } from '../input.ts';
import { singleSignOnHolder } from '../single-sign-on/provider.ts';
import { conversations } from './conversations.ts';
import { questions } from './questions.ts';

/** The assistant. It knows only people who have come by single sign-on. */
export const assistant: FastifyPluginAsync = async (server) => {
  server.addHook('preValidation', async (request, reply) => {
    const user = await singleSignOnHolder(request.headers.authorization ?? '', request.world);
    if (!user) return reply.code(401).send({ detail: 'Sign in first.' });
    Object.assign(request, { user });
  });

  server.get('/me/permissions', ({ user }) => ({
    assistantEnabled: hasAssistant(user.id),
    features: featuresOf(user.id),
    userInfo: { given_name: user.firstName, family_name: user.lastName },
  }));

  server.post<{ Body: { file: File } }>('/transcribe', withFields({ file: 'object' }), ({ body }) => ({
    transcription: body.file.size ? SPOKEN_QUESTION : '',
  }));

  await server.register(conversations);
  await server.register(questions);
};
