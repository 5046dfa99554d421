import { expect, test } from './platform.ts';

test('starts without an error', async ({ page }) => {
  const errors: string[] = [];
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  await page.goto('/');
  await expect(page).toHaveTitle('Orvel Pavo');
  expect(errors).toEqual([]);
});
