import { Readable } from 'node:stream';
import { setTimeout } from 'node:timers/promises';
import type { FastifyReply } from 'fastify';

const MOST_EVENTS = 150;

/** A text as it grows word by word; a long one by several at once. */
export function growing(text: string): string[] {
  const words = text.match(/\s*\S+/g) ?? [];
  const count = Math.min(words.length, MOST_EVENTS);
  return Array.from({ length: count }, (_, index) =>
    words.slice(0, Math.ceil(((index + 1) * words.length) / count)).join(''),
  );
}

/** The events over two to six seconds, in pieces that end anywhere, as those of a network do. */
async function* pieces(events: object[], question: string) {
  const pauseMs = Math.min(Math.max(events.length * 60, 2000), 6000) / events.length;
  let unsent = Buffer.alloc(0);
  for (const [index, event] of events.entries()) {
    await setTimeout(pauseMs);
    const isHalfWay = index === Math.floor(events.length / 2);
    if (isHalfWay && question.includes('!break')) throw new Error('The answer breaks off, as asked.');
    if (isHalfWay && question.includes('!silence')) await new Promise(() => undefined);
    const isGarbled = isHalfWay && question.includes('!garbled');
    const sent = isGarbled ? { ...event, type: 'abacus', internalTool: 'abacus' } : event;

    const bytes = Buffer.concat([unsent, Buffer.from(JSON.stringify(sent))]);
    const isLast = index === events.length - 1;
    const end = isLast ? bytes.length : Math.ceil(bytes.length * (1 - (index % 4) / 10));
    yield bytes.subarray(0, end);
    unsent = bytes.subarray(end);
  }
}

/** Sends an answer while it is being made. Some words in the question make it go wrong half-way. */
export const sendAnswer = (events: object[], question: string, reply: FastifyReply) =>
  reply
    .headers({
      'content-type': 'text/plain; charset=utf-8',
      'cache-control': 'no-store, no-transform',
      // Browsers hold the beginning of plain text back otherwise, to find out what it really is.
      'x-content-type-options': 'nosniff',
    })
    .send(Readable.from(pieces(events, question), { objectMode: false }));
