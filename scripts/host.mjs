// A host as in production: HTTP/2 with TLS, compressed, in front of the stand-in process.
import { execFileSync, spawn } from 'node:child_process';
import { X509Certificate, createHash } from 'node:crypto';
import { once } from 'node:events';
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import http from 'node:http';
import http2 from 'node:http2';
import { connect } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { pipeline } from 'node:stream';
import { setTimeout as sleep } from 'node:timers/promises';
import { createGzip } from 'node:zlib';
import { standInSettings } from '../platform/settings.mjs';
import { build, buildSite } from './deployment.mjs';
import { findFreePort } from './servers.mjs';
import { root } from './setup.mjs';

/** Builds the site and serves it with the stand-in services, or the gallery, until this process ends. */
export async function startHost(isGallery) {
  const standInPort = await findFreePort();
  const { origin, certificate } = await openHost(standInPort);
  if (isGallery) build('gallery');
  else await buildSite(standInSettings(origin));

  const site = isGallery ? 'dist/gallery' : 'dist/app';
  const standIn = spawn(process.execPath, ['--import', 'tsx', 'platform/server.ts'], {
    cwd: root,
    env: { ...process.env, PORT: standInPort, APP_ORIGIN: origin, SITE: site },
    stdio: ['ignore', 'ignore', 'inherit'],
  });
  process.on('exit', () => standIn.kill());
  standIn.on('exit', () => process.exit(1));
  while (!(await fetch(`http://localhost:${standInPort}`).catch(() => false))) await sleep(100);

  const key = new X509Certificate(certificate).publicKey.export({ type: 'spki', format: 'der' });
  return { origin, keyHash: createHash('sha256').update(key).digest('base64') };
}

/** Puts a host in front of a port of this machine. */
export async function openHost(port, name = 'localhost') {
  const certificate = makeCertificate();
  const options = { key: certificate, cert: certificate, allowHTTP1: true }; // browsers open sockets with it
  const host = http2.createSecureServer(options, passOn(port));
  host.on('upgrade', passSocketOn(port));
  await once(host.listen(0, name), 'listening');
  return { origin: `https://${name}:${host.address().port}`, certificate };
}

/** Passes every request on to a port of this machine. */
const passOn = (port) => (request, response) => {
  const headers = {
    ...without(request.headers, /^:/),
    host: request.authority ?? request.headers.host,
    'x-forwarded-proto': 'https',
  };
  const { method, url: path } = request;
  const onward = http.request({ port, method, path, headers }, (reply) => {
    const { 'content-type': type = '', 'content-encoding': encoding } = reply.headers;
    const compresses = reply.statusCode === 200 && type.includes('json') && !encoding;
    response.writeHead(reply.statusCode, {
      ...without(reply.headers, /^(connection|keep-alive|transfer-encoding|content-length)$/),
      ...(compresses && { 'content-encoding': 'gzip' }),
    });
    const steps = compresses ? [reply, createGzip(), response] : [reply, response];
    pipeline(steps, () => {});
  });
  request.pipe(onward).on('error', () => response.writeHead(502).end());
};

/** The chat's socket. */
const passSocketOn = (port) => (request, socket, head) => {
  const onward = connect(port, 'localhost', () => {
    const headers = Object.entries(request.headers).map(([name, value]) => `${name}: ${value}\r\n`);
    onward.write(`GET ${request.url} HTTP/1.1\r\n${headers.join('')}\r\n`);
    onward.write(head);
    pipeline(socket, onward, socket, () => {});
  });
  onward.on('error', () => socket.destroy());
};

const without = (headers, names) =>
  Object.fromEntries(Object.entries(headers).filter(([name]) => !names.test(name)));

/** The key and the certificate in one text. */
function makeCertificate() {
  const folder = mkdtempSync(join(tmpdir(), 'certificate-'));
  const file = join(folder, 'localhost.pem');
  const key = ['-newkey', 'ec', '-pkeyopt', 'ec_paramgen_curve:prime256v1', '-nodes', '-keyout', file];
  const options = ['req', '-x509', '-days', '2', '-subj', '/CN=localhost', ...key, '-out', file];
  try {
    execFileSync('openssl', options, { stdio: 'ignore' });
    return readFileSync(file);
  } finally {
    rmSync(folder, { recursive: true });
  }
}
