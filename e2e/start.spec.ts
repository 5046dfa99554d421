import { expect, test } from './platform.ts';

test('starts without an error', async ({ page }) => {
  const errors: string[] = [];
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  await page.goto('/');
  await expect(page).toHaveTitle('Orvel Pavo');
  expect(errors).toEqual([]);
});

test('opens the start page for an address that no page has', async ({ page }) => {
  await page.goto('/no-such-page');
  await expect(page).toHaveURL('/login?returnUrl=%2Fhome');
});
