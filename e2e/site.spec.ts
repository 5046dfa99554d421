import { expect, test } from '@playwright/test';
import { mkdirSync, writeFileSync } from 'node:fs';
import { type IncomingHttpHeaders, type Server, createServer, request } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { siteHandler } from '../platform/site.ts';
import { GALLERY_ORIGIN, SITE_ORIGIN } from './origins.mjs';

interface Reply {
  status?: number;
  headers: IncomingHttpHeaders;
  text: string;
}

test.describe('a built site', () => {
  let folder: string;
  let server: Server;

  test.beforeEach(() => {
    folder = test.info().outputPath('site');
    mkdirSync(join(folder, 'assets'), { recursive: true });
    writeFileSync(join(folder, 'index.html'), 'the page');
    writeFileSync(join(folder, 'main-3NHEMGPR.js'), 'start()');
    writeFileSync(join(folder, 'assets/logo.svg'), '<svg />');
    writeFileSync(join(folder, '../secret.txt'), 'secret');
    server = createServer(siteHandler(folder)).listen(0);
  });

  test.afterEach(() => server.close());

  /** Sends the path as it is written; `fetch` would resolve the dots in it. */
  const ask = (path: string, headers = {}, method = 'GET') =>
    new Promise<Reply>((resolve, reject) => {
      const { port } = server.address() as AddressInfo;
      const asked = request({ port, path, headers, method }, async (reply) => {
        const text = (await reply.toArray()).join('');
        resolve({ status: reply.statusCode, headers: reply.headers, text });
      });
      asked.on('error', reject).end();
    });

  const found = (text: string, type: string, caching = 'private, max-age=86400') => ({
    status: 200,
    text,
    headers: { 'content-type': type, 'cache-control': caching },
  });
  const page = found('the page', 'text/html; charset=utf-8');
  const script = found('start()', 'text/javascript; charset=utf-8', 'public, max-age=31536000, immutable');
  const missing = { status: 404, text: '' };

  for (const [path, reply] of [
    ['/', page],
    ['/learning/required?file=a.pdf', page],
    ['/assets', page],
    ['/%E0', page],
    ['/main-3NHEMGPR.js', script],
    ['/assets/logo.svg', found('<svg />', 'image/svg+xml')],
    ['/main-OLDBUILD.js', missing],
    ['/../secret.txt', missing],
    ['/..%2Fsecret.txt', missing],
  ] as const)
    test(`answers ${path}`, async () => {
      expect(await ask(path)).toMatchObject(reply);
    });

  test('is compressed as the browser can read it', async () => {
    const encodingFor = async (accepted: string) =>
      (await ask('/', { 'accept-encoding': accepted })).headers['content-encoding'];
    expect(await encodingFor('gzip, deflate, br')).toBe('br');
    expect(await encodingFor('gzip')).toBe('gzip');
    expect(await encodingFor('deflate')).toBeUndefined();
  });

  test('is sent again only after a new build', async () => {
    const known = { 'if-none-match': (await ask('/')).headers.etag };
    expect(await ask('/', known)).toMatchObject({ status: 304, text: '' });
    writeFileSync(join(folder, 'index.html'), 'the new page');
    expect(await ask('/', known)).toMatchObject({ status: 200, text: 'the new page' });
  });

  test('can only be read', async () => {
    expect(await ask('/', {}, 'HEAD')).toMatchObject({ status: 200, text: '' });
    expect(await ask('/', {}, 'POST')).toMatchObject({ status: 405 });
  });
});

for (const [name, origin] of Object.entries({ app: SITE_ORIGIN, gallery: GALLERY_ORIGIN }))
  test(`the ${name} runs under a policy that refuses unchecked markup`, async ({ page }) => {
    const errors: string[] = [];
    page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
    await page.route(/^https:/, (route) => route.fulfill({ body: '' })); // scripts of outside services
    await page.goto(origin);
    await expect(page.locator('orvel-root > *').first()).toBeAttached();
    expect(errors).toEqual([]);
    const writeMarkup = () => page.evaluate(() => (document.body.innerHTML = '<b>markup</b>'));
    await expect(writeMarkup()).rejects.toThrow('TrustedHTML');
  });
