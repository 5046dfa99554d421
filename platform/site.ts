import { existsSync, readFileSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, normalize } from 'node:path';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
  '.woff2': 'font/woff2',
};

/** Serves a built site as a real host would: addresses that are no file get the page itself. */
export const siteHandler = (folder: string) => (request: IncomingMessage, response: ServerResponse) => {
  const path = normalize(new URL(request.url ?? '/', 'http://localhost').pathname);
  const isFile = extname(path) !== '';
  const file = join(folder, isFile ? path : 'index.html');
  if (!existsSync(file)) {
    response.writeHead(404).end();
    return;
  }
  response.writeHead(200, { 'content-type': TYPES[extname(file)] ?? 'application/octet-stream' });
  response.end(readFileSync(file));
};
