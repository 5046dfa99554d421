import Fastify, { type FastifyRequest } from 'fastify';
import { PORT } from './addresses.ts';
import { foreignSite } from './control/foreign-site.ts';
import { control } from './control/control.ts';
import { services } from './services.ts';
import { siteHandler } from './site.ts';

/** A film, or ten photos. */
const LARGEST_FORM = 200_000_000;

const server = Fastify({ ajv: { customOptions: { coerceTypes: false, allowUnionTypes: true } } });
server.decorateRequest('world');
server.decorateRequest('user');
server.decorateRequest('operator');
server.decorateRequest('chat');
server.decorateRequest('message');
server.addContentTypeParser<Buffer>(
  ['multipart/form-data', 'application/x-www-form-urlencoded'],
  { parseAs: 'buffer', bodyLimit: LARGEST_FORM },
  async (request: FastifyRequest, body: Buffer) => {
    const response = new Response(new Uint8Array(body), {
      headers: { 'content-type': request.headers['content-type']! },
    });
    const form = await response.formData();
    const valueOf = (name: string) => (name.endsWith('[]') ? form.getAll(name) : form.get(name));
    return Object.fromEntries([...form.keys()].map((name) => [name, valueOf(name)]));
  },
);
await server.register(services, { prefix: '/services' });
await server.register(control, { prefix: '/services/control' });

const site = siteHandler(process.env.SITE ?? 'dist/app');
server.setNotFoundHandler((request, reply) => {
  reply.hijack();
  site(request.raw, reply.raw);
});

await server.listen({ port: PORT });
if (process.env.FOREIGN_PORT) foreignSite.listen(Number(process.env.FOREIGN_PORT));
console.log(`Platform stand-in: http://localhost:${PORT}/services/control/sign-ins says who may sign in.`);
