import { readFileSync, readdirSync } from 'node:fs';
import { expect, test } from './platform.ts';
import { signIn } from './sign-in.ts';

test('tiles whose code was lost on its way say so, and a new attempt brings them', async ({ page }) => {
  const scripts = readdirSync('dist/app').filter((name) => name.endsWith('.js'));
  const lost = scripts.filter((name) => readFileSync(`dist/app/${name}`, 'utf8').includes('orvel-tile-news'));
  await page.route(
    ({ pathname }) => lost.includes(pathname.slice(1)),
    (route) => route.abort(),
  );
  await signIn(page);
  const tile = page.locator('orvel-tile-wrapper').first();
  await expect(tile).toContainText('An error has occurred');

  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await tile.getByRole('button', { name: 'Try again' }).click();
  await expect(tile.getByRole('heading')).toBeVisible();
});

test('a bookmark takes back what could not be saved, and never opens the item', async ({
  page,
  platform,
}) => {
  await page.setViewportSize({ width: 360, height: 800 });
  await signIn(page);
  const tile = page.locator('orvel-tile-wrapper').filter({ hasText: 'Low-alcohol classics' }).first();
  await tile.scrollIntoViewIfNeeded(); // out of the window, it has no bookmark yet
  const bookmark = tile.getByRole('button', { name: 'Favourites' });
  await platform.fail('/services/learning/v1/lxp/favourites/*', { held: true });
  await bookmark.press('Enter');
  await expect(bookmark).toHaveAttribute('aria-pressed', 'true');
  await platform.release();
  await expect(bookmark).toHaveAttribute('aria-pressed', 'false');
  await expect(page.getByText('An error has occurred')).toBeVisible();
  await expect(page).toHaveURL('/home');
});

test('a tile that nobody has come near is a link that opens', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 800 });
  await signIn(page);
  const tile = page
    .locator('orvel-carousel', { hasText: 'Explore learning' })
    .locator('orvel-tile-wrapper')
    .last();
  const link = tile.getByRole('link');
  await expect(link).not.toBeEmpty();
  await expect(tile.getByRole('heading')).toHaveCount(0);
  await link.dispatchEvent('click'); // as by a screen reader, which scrolls nowhere
  await expect(page).toHaveURL(/\/learning\/explore\/\d+/);
});
