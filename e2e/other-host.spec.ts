import { spawn } from 'node:child_process';
import { cpSync, readFileSync, readdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test as base } from '@playwright/test';
import { openHost } from '../scripts/host.mjs';
import { findFreePort } from '../scripts/servers.mjs';
import { SITE_ORIGIN } from './origins.mjs';
import { MARCO, signIn, signInAtProvider, signOut } from './sign-in.ts';

/**
 * The built app as in a deployment: behind TLS, its services on another host. It has no routes, as with those a browser
 * doesn't ask the services what they allow.
 */
const test = base.extend({
  ignoreHTTPSErrors: true,
  baseURL: async ({}, use) => {
    const port = await findFreePort();
    const { origin } = await openHost(port);
    const { origin: services } = await openHost(port, '127.0.0.1');
    const site = test.info().outputPath('site');
    cpSync('dist/app', site, { recursive: true });
    for (const name of readdirSync(site).filter((file) => file.endsWith('.js'))) {
      const file = join(site, name);
      const code = readFileSync(file, 'utf8');
      if (!code.includes(SITE_ORIGIN)) continue;
      rmSync(`${file}.br`);
      const deployed = code.replaceAll(`${SITE_ORIGIN}/services`, `${services}/services`);
      writeFileSync(file, deployed.replaceAll(SITE_ORIGIN, origin));
    }
    const standIn = spawn(process.execPath, ['--import', 'tsx', 'platform/server.ts'], {
      env: { ...process.env, PORT: String(port), APP_ORIGIN: origin, SERVICES_ORIGIN: services, SITE: site },
      stdio: ['ignore', 'pipe', 'inherit'],
    });
    await new Promise((resolve) => standIn.stdout.once('data', resolve));
    await use(origin);
    standIn.kill();
  },
});

test('services on another host let people comment with GIFs, open their chats, and sign in with their account', async ({
  page,
}) => {
  const refusals: string[] = [];
  page.on('console', (message) => {
    if (message.type() === 'error' && message.text().includes('127.0.0.1')) refusals.push(message.text());
  });
  await signIn(page, MARCO, '/feed/138');
  await page.getByRole('button', { name: 'Emoji' }).click();
  await page.getByRole('tab', { name: 'Gif' }).click();
  await page.getByRole('button', { name: 'Coffee first' }).click();
  await page.getByPlaceholder('Write a comment...').press('Enter');
  const gif = page.locator('orvel-comment img[src$="/gifs/media/coffee"]');
  await expect.poll(() => gif.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBeGreaterThan(0);

  await page.goto('/home');
  await page.getByRole('button', { name: /^Chat( \d+)?$/ }).click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Jonas Lindqvist/ })
    .click();
  await expect(page.getByRole('log').getByRole('listitem').last()).toBeVisible();

  await page.goto('/home');
  await signOut(page);
  await signInAtProvider(page);
  await signOut(page);
  await expect(page.getByRole('heading', { name: 'You are signed out' })).toBeVisible();
  expect(refusals).toEqual([]);
});
