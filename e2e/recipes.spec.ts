import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('a recipe is found by its allergens on a phone, and says them', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 740 });
  await signIn(page, MARCO, '/document-library/recipe-book');
  const tiles = page.locator('orvel-tile-wrapper');
  await page.getByRole('button', { name: 'Filters', exact: true }).click();
  await page.getByText('celery', { exact: true }).click();
  await page.getByRole('slider', { name: 'Preparation Time' }).fill('15');
  await expect(tiles).toHaveText([/Staff meal/]);
  expect(await findBarriers(page)).toEqual([]);
  await page.getByRole('slider', { name: 'Preparation Time' }).fill('20');
  await page.getByRole('button', { name: 'Apply' }).click();
  await tiles.filter({ hasText: 'Pumpkin soup' }).click();
  await expect(page.getByText('Celery, Milk')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
});
