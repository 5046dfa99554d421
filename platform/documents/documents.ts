/*
 * Serves stored documents by name and uploads by number. Uploads stay in memory in the world of
 * the request, while the named documents are read from disk each time.
 */
import { readFile } from 'node:fs/promises';
import { extname } from 'node:path';
import type { FastifyPluginAsync, FastifyReply } from 'fastify';
import { documentAddress, type StoredFile } from '../data/documents.ts';
import type { World } from '../world.ts';

const TYPES: Record<string, string> = {
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.pptx': 'application/vnd.openxmlformats-officedocument.presentationml.presentation',
  '.zip': 'application/zip',
};

/** Keeps what somebody sends, to be had again by its address. */
export function keepUpload(file: File, { uploads }: World): StoredFile {
  // The size serves as a counter, 9500 for the first upload. Numbers stay unique only as long as
  // nothing is removed from the map.
  const id = 9500 + uploads.size;
  uploads.set(id, file);
  return { id, filename: file.name, url: documentAddress(`uploads/${id}`) };
}

export async function sendDocument(name: string, reply: FastifyReply) {
  // Any failure to read counts as not found.
  const file = await readFile(new URL(`../data/documents/${name}`, import.meta.url)).catch(() => undefined);
  return file ? reply.type(TYPES[extname(name)]).send(file) : reply.callNotFound();
}

export const documents: FastifyPluginAsync = async (server) => {
  // Names with digits, capitals, slashes or a second dot don't match this route.
  server.get<{ Params: { name: string } }>('/:name(^[a-z-]+\\.[a-z]+$)', ({ params }, reply) =>
    sendDocument(params.name, reply),
  );

  server.get<{ Params: { id: string } }>('/uploads/:id', async ({ params, world }, reply) => {
    const file = world.uploads.get(Number(params.id));
    if (!file) return reply.callNotFound();
    return reply.type(file.type || 'application/octet-stream').send(Buffer.from(await file.arrayBuffer()));
  });
};
