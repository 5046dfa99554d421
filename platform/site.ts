import { existsSync, readFileSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join } from 'node:path';
import { brotliCompressSync, constants, gzipSync } from 'node:zlib';
import { CONTENT_SECURITY_POLICY } from './content-security-policy.ts';

const TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.mjs': 'text/javascript; charset=utf-8',
  '.pdf': 'application/pdf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
const COMPRESSIBLE = /^text|json|svg|wasm|icon/;
/** The build puts a hash into the name of a file whose content will never change. */
const HASHED_NAME = /(-[\w-]{8}\.js|-[A-Z0-9]{8}\.\w+)$/;

function cachingOf(name: string): string {
  if (HASHED_NAME.test(name)) return 'public, max-age=31536000, immutable';
  // The page renews itself for the next time, and a picture may be a day old.
  return name.endsWith('.js') ? 'no-cache' : 'private, max-age=86400';
}

const COMPRESSORS = {
  // The level that hosts use while a browser waits; the highest takes fifty times as long.
  br: (body: Buffer) => brotliCompressSync(body, { params: { [constants.BROTLI_PARAM_QUALITY]: 5 } }),
  gzip: (body: Buffer) => gzipSync(body),
};
/** The better one first. */
const ENCODINGS = ['br', 'gzip'] as const;

interface SiteFile {
  name: string;
  etag: string;
  body: Buffer;
  compressed: Partial<Record<(typeof ENCODINGS)[number], Buffer>>;
}

/** Serves a built site as a real host would: an address that is no file gets the page itself. */
export function siteHandler(folder: string): (request: IncomingMessage, response: ServerResponse) => void {
  const files = new Map<string, SiteFile>();

  /** The file as it is on disk now; undefined when it is missing, a folder, or being replaced by a build. */
  function read(path: string): SiteFile | undefined {
    try {
      // Seen from the root, no number of ".." leads out of the folder.
      const name = join(folder, join('/', decodeURIComponent(path)));
      const { mtimeMs, size } = statSync(name);
      const etag = `W/"${size}-${mtimeMs}"`;
      let file = files.get(name);
      if (file?.etag !== etag) {
        const twin = `${name}.br`; // from the build
        const compressed = existsSync(twin) ? { br: readFileSync(twin) } : {};
        file = { name, etag, body: readFileSync(name), compressed };
        files.set(name, file);
      }
      return file;
    } catch {
      return undefined;
    }
  }

  return (request, response) => {
    if (request.method !== 'GET' && request.method !== 'HEAD') {
      response.writeHead(405, { allow: 'GET, HEAD' }).end();
      return;
    }
    const [path = '/'] = (request.url ?? '/').split('?');
    const file = read(path) ?? (extname(path) ? undefined : read('index.html'));
    if (!file) {
      response.writeHead(404).end();
      return;
    }
    const type = TYPES[extname(file.name)] ?? 'application/octet-stream';
    response.setHeader('content-type', type);
    response.setHeader('cache-control', cachingOf(file.name));
    response.setHeader('etag', file.etag);
    response.setHeader('vary', 'accept-encoding');
    if (type.startsWith('text/html')) response.setHeader('content-security-policy', CONTENT_SECURITY_POLICY);
    if (request.headers['if-none-match']?.includes(file.etag)) {
      response.writeHead(304).end();
      return;
    }
    const accepted = request.headers['accept-encoding'] ?? '';
    const encoding = COMPRESSIBLE.test(type) && ENCODINGS.find((name) => accepted.includes(name));
    if (!encoding) {
      response.end(file.body);
      return;
    }
    response.setHeader('content-encoding', encoding);
    response.end((file.compressed[encoding] ??= COMPRESSORS[encoding](file.body)));
  };
}
