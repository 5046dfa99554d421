import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from '@playwright/test';
import { readDeployment } from '../scripts/deployment.mjs';
import { finishSite } from '../scripts/finish-site.mjs';

const read = (content: string) => {
  const file = test.info().outputPath('my-hotels.json');
  writeFileSync(file, content);
  return readDeployment(file);
};

test('a build takes the settings of its deployment', async () => {
  const settings = { apiEndpoint: 'https://learning.example', production: true, maxRetryCount: 5 };
  expect(await read(JSON.stringify(settings))).toEqual(settings);
});

for (const [content, complaint] of [
  [
    '{ "apiEndpont": "", "production": "true", "version": null }',
    /apiEndpont: no such .*\n.*production: must be a boolean\n.*version: must be a string/,
  ],
  ['{ "version": "1.4.0", }', /my-hotels.json cannot be read/],
  ['[]', /my-hotels.json must hold one record/],
  ['null', /my-hotels.json must hold one record/],
] as const)
  test(`a build refuses the settings ${content}`, async () => {
    await expect(read(content)).rejects.toThrow(complaint);
  });

test('a built site asks for a page together with all that it imports', async () => {
  const folder = test.info().outputPath('site');
  mkdirSync(join(folder, 'assets/i18n'), { recursive: true });
  for (const [file, content] of Object.entries({
    'index.html': '',
    'main.js': 'export const openPage = async () => (await import(`./chunk-page_1.js`)).title;',
    'chunk-page_1.js': 'import{a}from"./chunk-LIST.js";export const title=`News ${a}`;',
    'chunk-LIST.js': 'import{b}from"./chunk-ITEM.js";export const a=b+1;',
    'chunk-ITEM.js': 'export const b=1;',
  }))
    writeFileSync(join(folder, file), content);
  await finishSite(folder);

  const main = join(folder, 'main.js');
  expect(readFileSync(main, 'utf8').match(/chunk-\w+/g)).toEqual([
    'chunk-page_1',
    'chunk-LIST',
    'chunk-ITEM',
  ]);
  expect(await (await import(main)).openPage()).toBe('News 2');
});
