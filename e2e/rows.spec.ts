import { type Page, expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

const rowOf = (page: Page) => page.locator('orvel-grid-layout').first();

test.beforeEach(async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await page.goto(`${GALLERY_ORIGIN}/rows`);
});

test('arrows move a row until its last item is in view', async ({ page }) => {
  const row = rowOf(page);
  const next = row.getByRole('button', { name: 'Next' });
  const previous = row.getByRole('button', { name: 'Previous' });
  await expect(next).toHaveCount(0);
  await row.getByRole('button', { name: '1' }).hover();
  await expect(previous).toHaveCount(0);
  for (const hidden of [4, 5, 6, 7, 8]) {
    await expect(row.getByRole('button', { name: `${hidden}` })).not.toBeInViewport({ ratio: 1 });
    await next.click();
    await expect(row.getByRole('button', { name: `${hidden}` })).toBeInViewport({ ratio: 1 });
  }
  await expect(next).toHaveCount(0);
  await previous.click();
  await expect(row.getByRole('button', { name: '5' })).toBeInViewport({ ratio: 1 });

  // A wider window leaves no gap at the end.
  await page.setViewportSize({ width: 3000, height: 900 });
  await expect(row.getByRole('button', { name: '1' })).toBeInViewport({ ratio: 1 });
  await expect(next).toHaveCount(0);
});

test('a row brings the item with the focus into view', async ({ page }) => {
  const row = rowOf(page);
  await row.getByRole('button', { name: '1' }).press('Tab');
  for (const item of [3, 4, 5, 6, 7, 8]) {
    await page.keyboard.press('Tab');
    await expect(row.getByRole('button', { name: `${item}` })).toBeInViewport({ ratio: 1 });
  }
  for (let item = 7; item >= 1; item--) {
    await page.keyboard.press('Shift+Tab');
    await expect(row.getByRole('button', { name: `${item}` })).toBeInViewport({ ratio: 1 });
  }
});

test('a carousel reaches the wide tile at its end', async ({ page }) => {
  const carousel = page.locator('orvel-carousel', { hasText: 'All done' });
  const lastTile = carousel.getByRole('button', { name: 'Well done!' });
  await lastTile.hover();
  await expect(lastTile).not.toBeInViewport({ ratio: 1 });
  await carousel.getByRole('button', { name: 'Next' }).click();
  await expect(lastTile).toBeInViewport({ ratio: 1 });
});

test('the focus passes through a long list while its tiles are drawn and more of them come', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 800 });
  await page.goto(`${GALLERY_ORIGIN}/long-lists`);
  const tiles = page.locator('orvel-tile-wrapper');
  const focused = tiles.filter({ has: page.locator(':focus') });
  await tiles.first().getByRole('link').focus();
  const firstCount = await tiles.count();
  expect(firstCount).toBeLessThan(100);
  while ((await tiles.count()) < 2 * firstCount) {
    await page.keyboard.press('Tab');
    await expect(focused).toHaveCount(1);
  }
});
