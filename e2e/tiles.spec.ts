import { expect, test } from './platform.ts';
import { signIn } from './sign-in.ts';

test('tiles whose code was lost on its way say so, and a new attempt brings them', async ({ page }) => {
  await page.route('**/chunk-*.js', async (route) => {
    const response = await route.fetch();
    const isLost = (await response.text()).includes('orvel-tile-news');
    await (isLost ? route.abort() : route.fulfill({ response }));
  });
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
  await signIn(page);
  const tile = page.locator('orvel-tile-wrapper').filter({ hasText: 'Latte art' }).first();
  const bookmark = tile.getByRole('button', { name: 'Favourites' });
  await platform.fail('/services/learning/v1/lxp/favourites/*', { delayMs: 300 });
  await bookmark.press('Enter');
  await expect(bookmark).toHaveAttribute('aria-pressed', 'true');
  await expect(bookmark).toHaveAttribute('aria-pressed', 'false');
  await expect(page.getByText('An error has occurred')).toBeVisible();
  await expect(page).toHaveURL('/home');
});
