import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('on a phone a step back leads from a ranking to the list, or to the tile that has led there', async ({
  page,
}) => {
  await page.setViewportSize({ width: 375, height: 760 });
  await signIn(page, MARCO, '/home/recommended-for-you');
  await page.getByText('Terrace quiz').click();
  await expect(page.getByRole('heading', { level: 1 })).toHaveText('Terrace quiz: who knows the guests?');
  await expect(page.getByRole('row')).toHaveCount(7);
  expect(await findBarriers(page)).toEqual([]);
  await page.goBack();
  await expect(page).toHaveURL('/home/recommended-for-you');

  await page.goForward();
  await page.getByRole('button', { name: 'Back' }).click();
  for (const challenge of ['Terrace quiz', 'Allergen sprint']) {
    await page.getByRole('button', { name: challenge }).click();
    await expect(page.getByRole('heading', { level: 1 })).toContainText(challenge);
    await page.goBack();
  }
  await page.getByRole('tab', { name: 'Teams' }).click();
  await page.getByRole('button', { name: 'Food safety league' }).click();
  await expect(page.getByText('Marina Hotel')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
  await page.getByRole('link', { name: 'Leaderboards' }).click();
  await page.getByRole('button', { name: 'service stars' }).click();
  await page.getByRole('button', { name: '2', exact: true }).click();
  await expect(page.getByText('Marina Hotel 26')).toBeInViewport();
  await page.getByRole('link', { name: 'Leaderboards' }).click();
  await page.getByRole('tab', { name: 'Points' }).click();
  await expect(page.getByText('Me', { exact: true })).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
});
