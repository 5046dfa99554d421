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
  });
