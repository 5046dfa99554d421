import type { ServerResponse } from 'node:http';
import { setTimeout } from 'node:timers/promises';
import type { FastifyPluginAsync, FastifyRequest } from 'fastify';
import { APP_ORIGIN } from './addresses.ts';
import { assistant } from './assistant/assistant.ts';
import { assistantPages } from './assistant/pages.ts';
import { chat } from './chat/chat.ts';
import { compliance } from './compliance/compliance.ts';
import { compliancePages } from './compliance/pages.ts';
import type { Chat, ChatMessage } from './data/chats.ts';
import type { Operator } from './data/operators.ts';
import type { User } from './data/people.ts';
import { documents } from './documents/documents.ts';
import { engagement } from './engagement/engagement.ts';
import { gamification } from './gamification/gamification.ts';
import { gifs } from './gifs/gifs.ts';
import { identity } from './identity/identity.ts';
import { learning } from './learning/learning.ts';
import { learningPages } from './learning/pages.ts';
import { operatorPlatform } from './operator-platform/operator-platform.ts';
import { pictures } from './pictures/pictures.ts';
import { push } from './push/push.ts';
import { singleSignOn } from './single-sign-on/single-sign-on.ts';
import { timeAndAttendance } from './time-and-attendance/time-and-attendance.ts';
import { worldOf, type World } from './world.ts';

declare module 'fastify' {
  interface FastifyRequest {
    world: World;
    /** Who asks, and for which operator; only where `signedIn` has run. */
    user: User;
    operator: Operator;
    /** Only in the routes of one chat, or of one message. */
    chat: Chat;
    message: ChatMessage;
  }
}

/** A browser sends a request again when the connection ends before the answer has begun. */
function breakOff(answer: ServerResponse): void {
  answer.writeHead(200, { 'content-length': 1 }).flushHeaders();
  answer.socket?.end();
}

/** What the app sends to services on another host, the last three to the chat alone. */
const HEADERS =
  'Authorization, Content-Type, Lang, OperatorId, Stream-Auth-Type, X-Client-Request-Id, X-Stream-Client';

/** Every service of the platform, each under its own base path. */
export const services: FastifyPluginAsync = async (server) => {
  const lostAnswers = new WeakSet<FastifyRequest>();

  server.addHook('onRequest', async (request) => {
    request.world = worldOf(request.raw);
  });

  // For an app on another host. Not `reply.header`, as some services answer without it.
  server.addHook('onRequest', async ({ method }, reply) => {
    reply.raw.setHeader('access-control-allow-origin', APP_ORIGIN);
    if (method !== 'OPTIONS') return;
    reply.header('access-control-allow-headers', HEADERS);
    reply.header('access-control-allow-methods', 'PUT, PATCH, DELETE');
    await reply.code(204).send();
  });

  server.addHook('preValidation', async (request, reply) => {
    const { method, url, headers, body, world } = request;
    const [path = '', query = ''] = url.split('?');
    const disturbance = world.traffic.meet({ method, path, query, headers, body });
    if (!disturbance) return;
    if (disturbance.delayMs) await setTimeout(disturbance.delayMs);
    if (disturbance.held) await world.traffic.hold();
    if (disturbance.drop) {
      reply.hijack();
      breakOff(reply.raw);
    } else if (disturbance.status) await reply.code(disturbance.status).send(disturbance.body);
    else if (disturbance.lost) lostAnswers.add(request);
  });

  server.addHook('onSend', async (request, reply) => {
    if (!lostAnswers.has(request)) return;
    breakOff(reply.raw);
    await new Promise(() => undefined); // there is nobody left to answer
  });

  server.setNotFoundHandler(({ method, url, world }, reply) => {
    world.traffic.unknownCalls.push(`${method} ${url}`);
    return reply.code(404).send({ detail: `No service answers ${method} ${url}.` });
  });

  await server.register(identity, { prefix: '/identity' });
  await server.register(singleSignOn, { prefix: '/single-sign-on' });
  await server.register(operatorPlatform, { prefix: '/operator-platform' });
  await server.register(learning, { prefix: '/learning' });
  await server.register(learningPages, { prefix: '/learning-pages' });
  await server.register(engagement, { prefix: '/engagement' });
  await server.register(timeAndAttendance, { prefix: '/time-and-attendance' });
  await server.register(compliance, { prefix: '/compliance' });
  await server.register(compliancePages, { prefix: '/compliance-pages' });
  await server.register(assistant, { prefix: '/assistant' });
  await server.register(assistantPages, { prefix: '/assistant-pages' });
  await server.register(gamification, { prefix: '/gamification' });
  await server.register(gifs, { prefix: '/gifs' });
  await server.register(chat, { prefix: '/chat' });
  await server.register(push, { prefix: '/push' });
  await server.register(pictures, { prefix: '/pictures' });
  await server.register(documents, { prefix: '/documents' });
};
