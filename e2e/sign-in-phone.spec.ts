import { PHONES, expect, test } from './phone.ts';
import { expectSignedIn, signInAtProvider } from './sign-in.ts';

test.use({ viewport: { width: 375, height: 800 } });

for (const { name, system } of PHONES)
  test.describe(`on ${name}`, () => {
    test.use({ system });

    test('the app takes over from the provider, also when that remembers its user, on a slow network', async ({
      page,
      phone,
    }) => {
      await phone.browser.route('**/assets/images/login/*', async (route) => {
        await new Promise((resolve) => setTimeout(resolve, 1000));
        await route.continue().catch(() => undefined); // the page is closed
      });
      await signInAtProvider(page, phone.browser.waitForEvent('page'));
      await phone.endApp();
      await page.goto('/');
      await page.getByRole('button', { name: 'Login via Orvel OS' }).click();
      await expectSignedIn(page);
      await expect.poll(() => phone.openedPage).toBeUndefined();
    });

    test('whoever closes the provider’s page is back on the login page', async ({ page, phone }) => {
      const opened = phone.browser.waitForEvent('page');
      await page.goto('/oidc/authenticate');
      await expect((await opened).getByLabel('Password')).toBeVisible();
      phone.closePage();
      await expect(page.getByRole('textbox', { name: 'Password' })).toBeVisible();
      await expect(page.getByRole('alert')).toHaveCount(0);
    });

    test('the provider’s sign-out leads back to the app itself', async ({ page, phone }) => {
      await signInAtProvider(page, phone.browser.waitForEvent('page'));
      const opened = phone.browser.waitForEvent('page');
      await page.getByRole('button', { name: 'More', exact: true }).click();
      await page.getByRole('button', { name: 'Log out' }).click();
      const provider = await opened;
      const newPage = page.waitForEvent('load');
      await provider.getByRole('link', { name: 'Back to Orvel Pavo' }).click();
      await newPage;
      expect(phone.openedPage).toBeUndefined();
    });
  });
