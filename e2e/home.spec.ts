import type { Page } from '@playwright/test';
import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { LUCIA, signIn } from './sign-in.ts';

const NIGHT_PORTER = 'bo@casa-alameda.com'; // has nothing to see
const HOUSEKEEPER = 'm.hohenstein@casa-alameda.com'; // has completed all that is required

const carousel = (page: Page, title: string) =>
  page.locator('orvel-carousel').filter({ has: page.getByRole('heading', { name: title, exact: true }) });
const tilesOf = (page: Page, title: string) => carousel(page, title).locator('orvel-tile-wrapper');

test('the home page shows what each service has, and asks once for each list', async ({ page, platform }) => {
  await signIn(page);
  await expect(page.getByRole('heading', { name: 'Hi Marco Bellini!' })).toBeVisible();
  for (const title of [
    'Required by you',
    'Recommended for you',
    'Feed',
    'Explore learning',
    'External Links',
  ])
    await expect(tilesOf(page, title).first()).toBeVisible();
  await expect(page.locator('orvel-pinned-post').first()).toBeVisible();
  await expect(carousel(page, 'Your News')).toHaveCount(0); // the feed has it
  expect(await findBarriers(page)).toEqual([]);

  const calls = (await platform.calls('/services/*')).filter(
    ({ path }) => !path.startsWith('/services/pictures/'),
  );
  const addresses = calls.map(({ method, path, query }) => `${method} ${path}?${query}`);
  expect(addresses).toEqual([...new Set(addresses)]);
});

test('tiles open by keyboard, and a list ends with the way to all of it', async ({ page }) => {
  await signIn(page, LUCIA);
  const shift = tilesOf(page, 'Required by you').filter({ hasText: 'Next shift' });
  await expect(shift).toContainText('Starts in');
  await shift.locator('[tabindex="0"]').first().focus();
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/time-and-attendance');

  await page.goBack();
  await carousel(page, 'Recommended for you').getByRole('link', { name: 'See all' }).last().press('Enter');
  await expect(page).toHaveURL('/home/recommended-for-you');
});

test.describe('when services fail', () => {
  test.use({ reportsErrors: true });

  test('each costs only its own list', async ({ page, platform }) => {
    const failing = [
      'learning/v1/lxp/explore',
      'engagement/v1/eng/rooms/default/posts',
      'engagement/v1/eng/homepage/carousel',
      'time-and-attendance/v5/api/ShiftStaff/NextShift',
    ];
    for (const path of failing) await platform.fail(`/services/${path}`);
    await signIn(page);
    for (const title of ['Required by you', 'Recommended for you'])
      await expect(tilesOf(page, title).first()).toBeVisible();
    for (const title of ['Feed', 'Explore learning']) await expect(carousel(page, title)).toHaveCount(0);
    await expect(page.getByRole('img', { name: 'Home banner' })).toBeVisible();
  });

  test('what was there the last time goes when its service has failed', async ({ page, platform }) => {
    await signIn(page);
    await expect(tilesOf(page, 'Feed').first()).toBeVisible();
    await page.waitForFunction(() =>
      localStorage.getItem('CapacitorStorage.operator.home-page')?.includes('feedItemType'),
    );
    await platform.fail('/services/engagement/v1/eng/rooms/default/posts', { held: true });
    await page.reload();
    await expect(tilesOf(page, 'Feed').first()).toBeVisible();
    await platform.release();
    await expect(carousel(page, 'Feed')).toHaveCount(0);
  });
});

test('who has done all that is required is congratulated', async ({ page }) => {
  await signIn(page, HOUSEKEEPER);
  const required = carousel(page, 'Required by you');
  await expect(required.getByRole('heading', { name: 'Well done!' })).toBeVisible();
  await expect(required.getByRole('link', { name: 'See all' })).toHaveCount(0);
  await required.getByRole('button', { name: 'Keep learning' }).click();
  await expect(page).toHaveURL('/learning');
});

test('who has nothing to see is told so', async ({ page }) => {
  await signIn(page, NIGHT_PORTER);
  await expect(page.getByRole('heading', { name: 'Welcome to your dashboard' })).toBeVisible();
  await expect(page.locator('orvel-carousel')).toHaveCount(0);
});

test('nothing moves while the page opens, even if nothing is pinned', async ({ page, platform }) => {
  await platform.answer('/services/engagement/v1/eng/homepage/carousel', { items: [] });
  await page.setViewportSize({ width: 360, height: 800 });
  await page.addInitScript(() => {
    let moved = 0;
    new PerformanceObserver((list) => {
      for (const shift of list.getEntries()) moved += (shift as PerformanceEntry & { value: number }).value;
      document.documentElement.dataset.moved = `${moved}`;
    }).observe({ type: 'layout-shift' });
  });
  await signIn(page);
  await expect(page.getByRole('img', { name: 'Home banner' })).toBeVisible();
  await expect(tilesOf(page, 'Recommended for you').getByRole('heading').first()).toBeVisible();
  const moved = await page.evaluate(() => Number(document.documentElement.dataset.moved ?? 0));
  expect(moved).toBeLessThan(0.02);
});

test('opened again, the page is there before the services have answered', async ({ page, platform }) => {
  await signIn(page);
  await expect(tilesOf(page, 'Recommended for you').first()).toBeVisible();
  await page.waitForFunction(() =>
    localStorage.getItem('CapacitorStorage.operator.home-page')?.includes('recommended'),
  );
  await platform.hold('/services/learning/v4/*');
  await page.reload();
  for (const title of ['Required by you', 'Recommended for you'])
    await expect(tilesOf(page, title).getByRole('heading').first()).toBeVisible();
});
