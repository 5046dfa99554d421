import type { Page } from '@playwright/test';
import { expect, test } from './platform.ts';
import { MARCO, signIn, submitPassword } from './sign-in.ts';

/**
 * Loses the first request for code that has this in it, and is to be run: more is fetched ahead. Or it never ends, or all
 * are lost until `page.unrouteAll()`: the way to a page may ask for its code twice.
 */
async function loseCode(page: Page, content: string, loss: 'first' | 'endless' | 'all' = 'first') {
  let isLost = false;
  await page.route(/\/(?!main-)[\w.-]+-[\w-]{8}\.js$/, async (route) => {
    const code = await (await fetch(route.request().url())).text();
    const isNeeded = route.request().resourceType() === 'script';
    if (isLost || !isNeeded || !code.includes(content)) return route.continue();
    isLost = loss !== 'all';
    if (loss !== 'endless') await route.abort();
  });
}

for (const component of [
  'orvel-menu-desktop',
  'orvel-footer',
  'orvel-menu-mobile',
  'orvel-panels',
  'orvel-pinned-posts',
])
  test(`${component} can be had although its code was lost once`, async ({ page }) => {
    if (component === 'orvel-menu-mobile') await page.setViewportSize({ width: 360, height: 740 });
    await loseCode(page, `[[\`${component}\`]]`);
    await page.goto('/login');
    await submitPassword(page, MARCO);
    // There is only one at a time, but it may give way to another before the mouse is there.
    await page.getByRole('button', { name: 'Try again' }).dispatchEvent('click');
    await expect(page.locator(component)).toBeAttached();
  });

test('the chat opens although its code was lost once', async ({ page }) => {
  await loseCode(page, 'as ChatConnection');
  await signIn(page, MARCO);
  const chat = page.getByRole('button', { name: /^Chat( \d+ unread)?$/ });
  await chat.click();
  const isLoadedAnew = page.waitForEvent('load');
  await page.getByRole('dialog').getByRole('button', { name: 'Try again' }).click();
  await isLoadedAnew;
  await chat.click();
  await expect(page.getByRole('dialog').getByRole('button', { name: /^Jonas Lindqvist/ })).toBeVisible();
});

test('a phone says so when the filters of the schedule could not be fetched', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await loseCode(page, '[[`orvel-filters-schedule`]]');
  await signIn(page, MARCO, '/schedule');
  await page.locator('orvel-fab-button-filter').getByRole('button').click();
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Try again' })).toBeVisible();
});

test('a panel whose code never comes is not waited for without end', async ({ page }) => {
  await page.clock.install();
  await loseCode(page, '[[`orvel-give-recognition-form`]]', 'endless');
  await signIn(page, MARCO, '/profile/1203');
  await page.getByRole('button', { name: 'Recognise' }).click();
  await expect(page.locator('orvel-page-wait').filter({ visible: true })).toBeVisible();
  await page.clock.fastForward('00:30');
  await expect(page.getByRole('button', { name: 'Try again' })).toBeVisible();
  await expect(page.locator('orvel-page-wait').filter({ visible: true })).toHaveCount(0);
});

test.describe(() => {
  test.use({ reportsErrors: true });

  test('a page whose code was lost opens at the second try, or once there is a connection', async ({
    context,
    page,
  }) => {
    await signIn(page);
    await page.waitForLoadState('networkidle');
    await loseCode(page, '[[`orvel-schedule`]]', 'all');
    const link = page.getByRole('link', { name: 'Schedule' });
    await link.click();
    const failures = page.getByText('An error has occurred');
    await expect(failures).toHaveCount(1);
    await page.unrouteAll();
    await context.setOffline(true);
    await link.click();
    await expect(failures).toHaveCount(2);
    await context.setOffline(false);
    await link.click();
    await expect(page).toHaveURL('/schedule');
  });

  test('the login page takes the place of a session that has ended, although its code was lost', async ({
    page,
    platform,
  }) => {
    await signIn(page);
    await page.goto('/home', { waitUntil: 'networkidle' });
    await loseCode(page, '[[`orvel-auth-password-login`]]');
    await platform.fail('/services/identity/api/auth/1/refresh', { status: 400 });
    await platform.expireTokens();
    await page.getByRole('link', { name: 'Schedule' }).click();
    await expect(page.getByRole('textbox', { name: 'Password' })).toBeVisible();
  });
});
