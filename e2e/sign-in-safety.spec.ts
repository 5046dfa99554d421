import { type Page, test as quietTest } from '@playwright/test';
import { expect, test } from './platform.ts';
import { MARCO, expectSignedIn, signIn, submitPassword } from './sign-in.ts';

test.describe('another site', () => {
  // The policy would keep every request from it.
  test.use({ bypassCSP: true, viewport: { width: 375, height: 800 } });

  test('gets no token with the request for its picture', async ({ page, platform }) => {
    const site = platform.foreignSite;
    await page.addInitScript((address) => {
      localStorage.setItem('login-background-mobile', `${address}/narrow`);
      localStorage.setItem('login-background-desktop', `${address}/wide`);
    }, site);
    await page.goto('/login');
    await expect.poll(() => platform.calls(`${site}/narrow`)).not.toEqual([]);

    // The user is signed in and the first page still on its way when the phone is turned.
    await page.route('**/*.js', async (route) => {
      await page.setViewportSize({ width: 1000, height: 375 });
      await expect.poll(() => platform.calls(`${site}/wide`)).not.toEqual([]);
      await route.continue();
    });
    await submitPassword(page, MARCO);
    await expectSignedIn(page);
    const credentials = (await platform.calls(`${site}/*`)).map(({ headers }) => headers.authorization);
    expect(credentials.filter(Boolean)).toEqual([]);
  });
});

/** Has the maker's remote configuration say this from the next start on. */
async function publishPolicy(page: Page, entries: Record<string, string>) {
  const headers = {
    'access-control-allow-origin': '*',
    'access-control-expose-headers': 'etag',
    etag: 'policy-1',
  };
  const answer = (service: string, json: object) =>
    page.route(`https://${service}.googleapis.com/**`, (route) => route.fulfill({ json, headers }));
  const authToken = { token: 'token', expiresIn: '604800s' };
  await answer('firebaseinstallations', { fid: 'cdefghijklmnopqrstuvwx', refreshToken: 'token', authToken });
  await answer('firebaseremoteconfig', { state: 'UPDATE', templateVersion: 1, entries });
  // The build under test has no key for it.
  await page.route('/main-*.js', async (route) => {
    const script = await (await fetch(route.request().url())).text();
    const body = script.replace(/(firebase(ApiKey|ProjectId|AppId)):(""|``)/g, '$1:"test"');
    await route.fulfill({ contentType: 'text/javascript', body });
  });
}

test('an outdated app signs its user out and has to be updated', async ({ context, page }) => {
  const store = 'https://store.example/orvel-pavo';
  await signIn(page, MARCO, '/about');
  await publishPolicy(page, {
    android_min_version: '10000.0.0',
    android_force_update_required: 'true',
    android_force_update_store_url: store,
  });
  await page.reload();
  await expect(page.getByText('your app version is now outdated')).toBeVisible();
  await expect(page).toHaveURL('/login');
  await expect(page.getByRole('textbox')).toBeHidden();
  const opensStore = context.waitForEvent('page');
  await page.getByRole('button', { name: 'Update app' }).click();
  expect((await opensStore).url()).toBe(store);
});

test('an app that is not the latest says so and goes on', async ({ page }) => {
  await publishPolicy(page, { android_latest_version: '10000.0.0', android_force_update_required: 'true' });
  await page.goto('/login');
  await expect(page.getByText('There is an updated version')).toBeVisible();
  await submitPassword(page, MARCO);
  await expectSignedIn(page);
  expect(await page.getByText('There is an updated version').count()).toBeLessThan(2);
});

// The other tests fail when the page reports an error, as these two have to.
quietTest('says that it could not start, and tries again', async ({ page }) => {
  await page.route('**/i18n/en*.json', (route) => route.abort());
  await page.goto('/login?returnUrl=%2Fhome');
  await expect(page.getByRole('alert')).toContainText('could not start');
  await page.unrouteAll();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByRole('textbox', { name: 'Email' })).toBeVisible();
  await expect(page).toHaveURL('/login?returnUrl=%2Fhome');
});

quietTest('says that single sign-on cannot be reached, and leaves the other way', async ({ page }) => {
  await page.route('**/services/single-sign-on/**', (route) => route.abort());
  await page.goto('/oidc/authenticate');
  await expect(page).toHaveURL('/login');
  await expect(page.getByRole('alert')).toHaveCount(1);
  await page.getByRole('button', { name: 'Login via Orvel OS' }).click();
  await expect(page.getByRole('alert')).toHaveCount(2);
  await expect(page.getByRole('textbox', { name: 'Email' })).toBeVisible();
});
