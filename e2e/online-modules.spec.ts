import type { Page } from '@playwright/test';
import { expect, test } from './phone.ts';
import { LUCIA, signIn, signInAtProvider } from './sign-in.ts';

const MODULE = 'Food safety: storing and reheating';

/** Opens the module's details from the home page. */
async function openModule(page: Page) {
  await page.locator('orvel-tile-online-module').getByText(MODULE).click();
  return page.getByRole('dialog', { name: MODULE });
}

test('a module is learnt from the home page, which knows it afterwards', async ({ context, page }) => {
  await signInAtProvider(page);
  const details = await openModule(page);
  await expect(details.getByText('Overdue')).toBeVisible();

  const opened = context.waitForEvent('page');
  await details.getByRole('button', { name: 'Launch module' }).click();
  const module = await opened;
  await expect(page.getByText('The module has been launched.')).toBeVisible();
  await expect(module).toHaveTitle(MODULE);
  await module.getByRole('button', { name: 'Finish the module' }).click();
  await expect(module.getByText('Well done!')).toBeVisible();

  await details.getByRole('button', { name: 'Close' }).click();
  await expect(page.locator('orvel-tile-online-module').getByText(MODULE)).toHaveCount(0);
});

test('on a phone a module opens over the app', async ({ page, phone }) => {
  await signIn(page, LUCIA);
  const opened = phone.browser.waitForEvent('page');
  await (await openModule(page)).getByRole('button', { name: 'Launch module' }).click();
  await expect(await opened).toHaveTitle(MODULE);
});
