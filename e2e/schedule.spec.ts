import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('a day of the week strip comes up below it, and the bar of a browser moves nothing', async ({
  page,
}) => {
  await page.setViewportSize({ width: 375, height: 700 });
  await signIn(page, MARCO, '/schedule');
  await expect(page.getByRole('heading', { name: /^Today/ })).toBeInViewport();
  await expect(page.getByRole('button', { name: /Room service/ })).toBeAttached();
  expect(await findBarriers(page)).toEqual([]);

  const otherDay = page.getByRole('option').and(page.locator('[aria-current=false]')).first();
  const date = new Date(`${await otherDay.getAttribute('datetime')}T00:00`);
  await otherDay.click();
  const weekday = date.toLocaleDateString('en', { weekday: 'long' });
  const month = date.toLocaleDateString('en', { month: 'long' });
  const name = `${weekday} ${`${date.getDate()}`.padStart(2, '0')} ${month}`;
  const heading = page.getByRole('heading', { name });
  await expect(heading).toBeInViewport();

  await heading.hover();
  await page.mouse.wheel(0, 3000);
  await expect(heading).not.toBeInViewport();
  await page.setViewportSize({ width: 375, height: 760 });
  await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve))));
  await expect(heading).not.toBeInViewport();
  await page.setViewportSize({ width: 760, height: 375 });
  await expect(heading).toBeInViewport();
});

test('at 400 % the shifts of today can be read, and the week is above them', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 256 });
  await signIn(page, MARCO, '/schedule');
  const shift = page.getByText('Terrace restaurant').first();
  await expect(shift).toBeInViewport({ ratio: 1 });
  await page.getByRole('option').first().focus();
  await expect(page.getByRole('option').first()).toBeInViewport({ ratio: 1 });
});

test('the weeks are gone through by keyboard, and filtered', async ({ page }) => {
  await page.setViewportSize({ width: 1440, height: 900 });
  await signIn(page, MARCO, '/schedule');
  const today = page.getByRole('heading', { name: /^Today/ });
  await expect(today).toBeInViewport();
  await expect(page.getByRole('button', { name: /Room service/ })).toBeAttached();
  expect(await findBarriers(page)).toEqual([]);
  await page.getByRole('button', { name: 'Next', exact: true }).press('Enter');
  await expect(today).not.toBeInViewport();
  await page.getByRole('button', { name: 'Today', exact: true }).press('Enter');
  await expect(today).toBeInViewport();
  await page.getByRole('tab', { name: 'Day' }).click();
  await expect(today).toBeInViewport();
  await page.getByRole('tab', { name: 'Week' }).click();

  const filters = page.getByRole('button', { name: 'Filters', exact: true });
  await filters.press('Enter');
  await page.getByLabel('Filter by course').fill('lift hours');
  expect(await findBarriers(page, 'orvel-drawer')).toEqual([]);
  await page.getByRole('button', { name: 'Apply' }).press('Enter');
  await expect(filters).toBeFocused();
  await expect(page.getByRole('button', { name: /New lift hours/ })).toBeVisible();
  await expect(page.getByRole('button', { name: /Room service/ })).toHaveCount(0);
});
