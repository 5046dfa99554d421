import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('a list keeps its filters when the tablet is turned', async ({ page }) => {
  await page.setViewportSize({ width: 800, height: 1100 });
  await signIn(page, MARCO, '/learning/required');
  const tiles = page.locator('orvel-tile-wrapper');
  const filters = page.getByRole('button', { name: 'Filters', exact: true });
  await filters.press('Enter');
  const search = page.getByLabel('Filter by course');
  await search.fill('allergens');
  await page.getByRole('button', { name: 'Apply' }).click();
  await expect(filters).toBeFocused();
  await expect(tiles).toHaveText(/The 14 allergens/);

  await page.setViewportSize({ width: 1100, height: 800 });
  await expect(search).toHaveValue('allergens');
  await expect(tiles).toHaveText(/The 14 allergens/);
  await page.getByRole('button', { name: 'Reset filters' }).click();
  await expect(tiles.filter({ hasText: 'Uniform and shoes' })).toBeVisible();
});

test('a favourite that was taken out stays where it is, and out', async ({ page }) => {
  await page.setViewportSize({ width: 1100, height: 800 });
  await signIn(page, MARCO, '/home/favourites');
  const tile = page.locator('orvel-tile-wrapper').filter({ hasText: 'Latte art' });
  await tile.scrollIntoViewIfNeeded(); // out of the window, it has no bookmark yet
  const bookmark = tile.getByRole('button', { name: 'Favourites' });
  await bookmark.click();
  await expect(bookmark).toHaveAttribute('aria-pressed', 'false');
  await expect(page.getByText('Item removed from favourites.')).toBeVisible();

  const search = page.getByLabel('Filter by course');
  await search.fill('wine');
  await expect(tile).toHaveCount(0);
  await search.fill('latte');
  await expect(bookmark).toHaveAttribute('aria-pressed', 'false');
});
