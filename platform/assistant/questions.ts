import type { FastifyPluginAsync, FastifyReply, FastifyRequest } from 'fastify';
import {
  hasAssistant,
  houseFigures,
  isGranted,
  noAnswer,
  notGranted,
  topics,
  type Answer,
  type Message,
} from '../data/assistant.ts';
import { withFields } from '../input.ts';
import { analyse } from './analysis.ts';
import { growing, sendAnswer } from './answer-stream.ts';
import { keep, type Question } from './conversations.ts';

interface AssistantBody {
  currentProduct: string;
  question: string;
  conversationId?: number;
}

interface AnalysisBody {
  app: string;
  input: string;
  conversationId?: number;
}

function answerTo(question: string, personId: number): Answer {
  const topic = topics.find(({ words }) => words.test(question));
  if (!topic) return noAnswer;
  return isGranted(topic.capability, personId) ? topic : notGranted;
}

/** An answer as it grows. When it begins it has no number yet; what belongs to it comes with the last words. */
function growingAnswer({ id, text, internalTool, attachments, suggestions }: Message, { source }: Answer) {
  const events = growing(text).map((response) => ({ id, response, internalTool }));
  const offered = suggestions?.map(({ id: number, label, value }) => ({ id: number, label, value }));
  return [
    { response: '' },
    ...events.slice(0, -1),
    { ...events.at(-1), attachments, suggestions: offered, source },
  ];
}

/** What an agent does before it answers, and then the answer at once. */
function agentsSteps({ text }: Message) {
  const agent = { agent_name: 'analyst' };
  const call = { ...agent, call_ids: ['call-1'], tool_names: ['read_figures'] };
  return [
    { type: 'tool_call', content: '', ...call, tool_args: [{ houses: 'all' }] },
    { type: 'tool_result', content: JSON.stringify(houseFigures), ...call },
    { type: 'message', content: 'I compare the houses.', ...agent },
    { type: 'final_response', content: text, ...agent },
  ];
}

function respond(
  question: Question,
  answer: Answer,
  request: FastifyRequest,
  reply: FastifyReply,
  eventsOf: (message: Message, answer: Answer) => object[] = growingAnswer,
) {
  const words = `${question.title} ${question.text}`;
  if (words.includes('!busy')) return reply.code(503).send({ detail: 'Too many questions at once.' });
  if (words.includes('!refuse')) return reply.code(502).send({});
  const message = keep(question, answer, request);
  if (!message) return reply.code(404).send({ detail: 'No such conversation.' });
  return sendAnswer(eventsOf(message, answer), words, reply);
}

/** Answers to what people ask in the assistant's own panel, or beside a page with figures. */
export const questions: FastifyPluginAsync = async (server) => {
  server.addHook('preHandler', async ({ user }, reply) => {
    if (!hasAssistant(user.id)) return reply.code(403).send({ detail: 'You don’t have the assistant.' });
  });

  server.post<{ Body: AssistantBody }>(
    '/assistant-streaming',
    withFields({ currentProduct: 'string', question: 'string' }),
    (request, reply) => {
      const { currentProduct: product, question: text, conversationId } = request.body;
      const question: Question = { text, product, conversationId, type: 'assistant', title: text };
      return respond(question, answerTo(text, request.user.id), request, reply);
    },
  );

  await server.register(analyses);
};

const analysisQuestion = ({ app, input, conversationId }: AnalysisBody, title: string): Question => ({
  text: input,
  product: app,
  conversationId,
  type: 'smart_analysis',
  title,
});

const analyses: FastifyPluginAsync = async (server) => {
  server.addHook('preHandler', async ({ user }, reply) => {
    if (!isGranted('smart_analysis', user.id))
      return reply.code(403).send({ detail: 'You don’t have smart analysis.' });
  });

  server.post<{ Body: AnalysisBody & { description: string; payload: unknown } }>(
    '/smartanalysis-streaming',
    withFields({
      app: 'string',
      description: 'string',
      input: 'string',
      payload: ['object', 'array', 'string', 'number', 'boolean', 'null'],
      role: 'string',
      language: 'string',
    }),
    (request, reply) => {
      const { description, payload, input } = request.body;
      return respond(analysisQuestion(request.body, description), analyse(payload, input), request, reply);
    },
  );

  // With a domain the service has the figures itself. It opens the analysis in words, and leaves the rest to an agent.
  for (const [path, eventsOf] of [
    ['/smartanalysis-suggestions', growingAnswer],
    ['/smartanalysis-agents', agentsSteps],
  ] as const) {
    server.post<{ Body: AnalysisBody & { domain: string } }>(
      path,
      withFields({ app: 'string', domain: 'string', input: 'string', language: 'string' }),
      (request, reply) => {
        const { domain, input } = request.body;
        const question = analysisQuestion(request.body, domain);
        return respond(question, analyse(houseFigures, input), request, reply, eventsOf);
      },
    );
  }
};
