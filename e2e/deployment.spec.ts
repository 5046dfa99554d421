import { writeFileSync } from 'node:fs';
import { expect, test } from '@playwright/test';
import { readDeployment } from '../scripts/deployment.mjs';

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
