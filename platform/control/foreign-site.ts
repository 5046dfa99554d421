import { createServer } from 'node:http';
import { text } from 'node:stream/consumers';
import { worldNamed } from '../world.ts';

/**
 * A site that is none of ours. It answers everything and notes what it was sent, for the world that the first part
 * of the path names: the browser sends no cookies here.
 */
export const foreignSite = createServer(async (request, response) => {
  const { method = '', headers } = request;
  response.setHeaders(
    new Headers({
      'access-control-allow-origin': '*',
      'access-control-allow-methods': '*',
      'access-control-allow-headers': headers['access-control-request-headers'] ?? '*',
    }),
  );
  if (method !== 'OPTIONS') {
    const [path = '', query = ''] = `http://${headers.host}${request.url}`.split('?');
    const world = worldNamed(new URL(path).pathname.split('/')[1] ?? '');
    world.traffic.meet({ method, path, query, headers, body: await text(request) });
  }
  response.end();
});
