import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from '@playwright/test';
import { CONTENT_SECURITY_POLICY } from '../platform/content-security-policy.ts';
import { readDeployment } from '../scripts/deployment.mjs';
import { finishSite } from '../scripts/finish-site.mjs';

const read = (content: string) => {
  const file = test.info().outputPath('my-hotels.json');
  writeFileSync(file, content);
  return readDeployment(file);
};

test('a build takes the settings of its deployment', async () => {
  const settings = { whatsNewUrl: 'https://learning.example/new/', production: true, maxRetryCount: 5 };
  expect(await read(`\uFEFF${JSON.stringify(settings)}`)).toEqual(settings); // as some editors store it
});

for (const [content, complaint] of [
  [
    '{ "apiEndpont": "", "production": "true", "version": null }',
    /apiEndpont: no such .*\n.*production: must be a boolean\n.*version: must be a string/,
  ],
  [
    '{ "aiEndpoint": "https://ai.example/", "visitComplianceUrl": "https://checks.example/" }',
    /aiEndpoint: must not end in a slash\n.*visitComplianceUrl: must not end in a slash/,
  ],
  ['{ "version": "1.4.0", }', /my-hotels.json cannot be read/],
  ['[]', /my-hotels.json must hold one record/],
  ['null', /my-hotels.json must hold one record/],
] as const)
  test(`a build refuses the settings ${content}`, async () => {
    await expect(read(content)).rejects.toThrow(complaint);
  });

test('the settings and the policy that the docs have for copying fit the app', async () => {
  const guide = readFileSync('docs/deploying.md', 'utf8');
  await read(/```json\n(.+?)```/s.exec(guide)![1]!);
  const directives = [...guide.matchAll(/set \$policy "(?:\$policy; )?(.+)"/g)].map(([, text]) => text);
  expect(directives.join('; ').replaceAll(' https://*.my-hotels.example', '')).toBe(CONTENT_SECURITY_POLICY);
});

test('a built site asks for a page together with all that it imports', async () => {
  const folder = test.info().outputPath('site');
  mkdirSync(join(folder, 'assets/i18n'), { recursive: true });
  mkdirSync(join(folder, 'assistant'));
  for (const [file, content] of Object.entries({
    'index.html': '<template id="page-scripts"></template><script src="main-AAAAAAAA.js"></script>',
    'main-AAAAAAAA.js': `export const titles = async () =>
      (await Promise.all([import('./news-BBBBBBBB.js'), import('./feed-CCCCCCCC.js')])).map(({ title }) => title);`,
    'news-BBBBBBBB.js': 'import { list } from "./chunk-DDDDDDDD.js"; export const title = `News ${list}`;',
    'feed-CCCCCCCC.js': 'import { list } from "./chunk-DDDDDDDD.js"; export const title = `Feed ${list}`;',
    'chunk-DDDDDDDD.js': 'import { item } from "./chunk-EEEEEEEE.js"; export const list = item + 1;',
    'chunk-EEEEEEEE.js': 'export const item = 1;',
    'assistant/main.js': 'export {};',
  }))
    writeFileSync(join(folder, file), content);
  await finishSite(folder, { '/news': ['news'] });

  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  expect([...page.matchAll(/href="(\w+)-[\w-]{8}.js" data-pages="\/news"/g)].map(([, name]) => name)).toEqual(
    ['common0', 'news'],
  );
  const [, main = ''] = /src="(.+?)"/.exec(page) ?? [];
  const code = readFileSync(join(folder, main), 'utf8');
  expect([...code.matchAll(/import\(.\.\/(\w+)/g)].map(([, name]) => name)).toEqual([
    'news',
    'common0',
    'feed',
    'common0',
  ]);
  expect(await (await import(join(folder, main))).titles()).toEqual(['News 2', 'Feed 2']);
});
