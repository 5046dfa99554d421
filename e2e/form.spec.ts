import { expect, test } from '@playwright/test';
import { findBarriers } from './accessibility.ts';
import { GALLERY_ORIGIN } from './origins.mjs';

test('a form is filled in by keyboard alone, led by its errors', async ({ page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await page.goto(`${GALLERY_ORIGIN}/form`);
  const { keyboard } = page;
  const guests = page.getByRole('combobox', { name: 'Guests' });
  await expect(guests).toBeFocused();

  await page.getByRole('button', { name: 'Plan' }).press('Enter');
  const title = page.getByRole('textbox', { name: 'Title' });
  await expect(title).toBeFocused();
  await expect(title).toHaveAccessibleDescription('Field required. Please complete it.');
  await expect(page.getByRole('radiogroup')).toHaveAccessibleDescription(
    'Field required. Please complete it.',
  );
  expect(await findBarriers(page, 'form')).toEqual([]);

  await keyboard.type('Sherry');
  await keyboard.press('Tab');
  await keyboard.press('Enter');
  await expect(page.locator('[aria-current=date]')).toBeFocused();
  await keyboard.press('Enter');
  await page.getByRole('button', { name: 'Delete' }).waitFor();
  for (const key of ['Tab', 'Tab']) await keyboard.press(key);
  await expect(guests).toBeFocused();
  await keyboard.type('mei');
  const mei = page.getByRole('option', { name: 'Mei Tanaka' });
  await expect(mei).toBeVisible();
  expect(await findBarriers(page, 'form')).toEqual([]);
  await keyboard.press('ArrowDown');
  await expect(mei).toBeFocused();
  await keyboard.press('Enter');
  await expect(guests).toBeFocused();

  await keyboard.press('Tab');
  await keyboard.press('ArrowDown'); // from the kitchen to the restaurant
  for (const key of ['Tab', 'Space', 'Tab', 'Space', 'Tab', 'Tab', 'Space']) await keyboard.press(key);
  await page.getByRole('slider').press('ArrowRight');
  for (const key of ['Tab', 'Enter']) await keyboard.press(key);
  await page.getByRole('option', { name: 'Chef' }).waitFor();
  for (const key of ['ArrowDown', 'Enter', 'Tab']) await keyboard.press(key);
  await keyboard.type('With @mei');
  await page.getByRole('option', { name: 'Mei Tanaka' }).waitFor();
  for (const key of ['Enter', 'Tab', 'Space', 'Tab', 'Enter']) await keyboard.press(key);

  const planned = page.getByRole('status').filter({ hasText: 'Planned' });
  await expect(planned).toContainText('"guests": [ "3" ]');
  await expect(planned).toContainText('"place": "1"');
  await expect(planned).toContainText('"drinks": [ true, true, false ]');
  await expect(planned).toContainText('"allergens": [ true, false, false, false ]');
  await expect(planned).toContainText('"duration": "46"');
  await expect(planned).toContainText('"host": "Chef"');
  await expect(planned).toContainText('"description": "With @Mei Tanaka"');
});
