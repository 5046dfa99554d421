import { expect, test } from '@playwright/test';
import { findBarriers } from './accessibility.ts';
import { GALLERY_ORIGIN } from './origins.mjs';

test.beforeEach(({ page }) => page.goto(`${GALLERY_ORIGIN}/selects`));

test('an option is chosen by keyboard, and the field keeps the focus', async ({ page }) => {
  const { keyboard } = page;
  const field = page.getByRole('combobox', { name: 'Absence type' });
  const list = page.getByRole('listbox', { name: 'Absence type' });
  await field.press('Enter');
  await expect(list.getByRole('option', { selected: true })).toHaveText('Holiday');
  expect(await findBarriers(page)).toEqual([]);
  // Past the disabled option, round the end.
  for (const key of ['ArrowUp', 'ArrowUp', 'Enter']) await keyboard.press(key);
  await expect(list).toHaveCount(0);
  await expect(field).toHaveValue('Medical appointment');
  await expect(field).toBeFocused();

  for (const key of ['Space', 'ArrowDown', 'Escape']) await keyboard.press(key);
  await expect(list).toHaveCount(0);
  await expect(field).toHaveValue('Medical appointment');
  await keyboard.press('ArrowDown');
  await expect(list).toBeVisible();
  await keyboard.press('Tab');
  await expect(list).toHaveCount(0);
  await expect(page.getByRole('combobox', { name: 'Hour' })).toBeFocused();
});

test('a list is as wide as its field, and above it where there is no room below', async ({ page }) => {
  const field = page.getByRole('combobox', { name: 'Hour' });
  const box = page.locator('.field-box', { has: field });
  const places = async () => {
    const [fieldPlace, listPlace] = [await box.boundingBox(), await page.getByRole('listbox').boundingBox()];
    return {
      isAsWide: fieldPlace!.width === listPlace!.width,
      isBelow: listPlace!.y > fieldPlace!.y,
    };
  };
  await field.click();
  await expect.poll(places).toEqual({ isAsWide: true, isBelow: true });
  await expect(page.getByRole('option', { name: '9:00', exact: true })).toBeInViewport({ ratio: 1 });
  await page.setViewportSize({ width: 1100, height: 720 });
  await expect.poll(places).toEqual({ isAsWide: true, isBelow: true });
  await page.mouse.click(5, 5);
  await expect(page.getByRole('listbox')).toHaveCount(0);

  await page.setViewportSize({ width: 1280, height: 260 });
  await page.getByRole('combobox', { name: 'Hour' }).click();
  await expect.poll(places).toEqual({ isAsWide: true, isBelow: false });
});
