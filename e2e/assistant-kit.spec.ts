import { expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

test.beforeEach(({ page }) => page.goto(`${GALLERY_ORIGIN}/assistant`));

test('a dialog of the assistant keeps the keyboard until it is answered, then gives it back', async ({
  page,
}) => {
  const opener = page.getByRole('button', { name: 'Open', exact: true });
  await opener.press('Enter');
  const dialog = page.locator('.cdk-overlay-pane').getByRole('dialog', { name: 'Microphone permission' });
  for (const name of ['Accept', 'Close', 'Accept']) {
    await expect(dialog.getByRole('button', { name })).toBeFocused();
    await page.keyboard.press('Tab');
  }
  await page.keyboard.press('Escape');
  await dialog.getByRole('button', { name: 'Close' }).press('Space');
  await expect(dialog).toHaveCount(0);
  await expect(opener).toBeFocused();
});

test('toasts of the assistant stand one below the other, the newest on top', async ({ page }) => {
  const names = ['Success', 'Warning', 'Error'];
  for (const name of names) await page.getByRole('button', { name, exact: true }).dispatchEvent('click'); // they stay for three seconds only
  const toasts = page.locator('.cdk-overlay-pane').getByRole('alert');
  await expect(toasts).toHaveCount(names.length);
  const [success, warning, error] = await toasts.evaluateAll((elements) =>
    elements.map((element) => element.getBoundingClientRect().toJSON()),
  );
  expect([error.top, warning.top - error.bottom, success.top - warning.bottom]).toEqual([20, 10, 10]);
});
