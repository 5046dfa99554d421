import { expect, test } from './platform.ts';
import { MEI, expectSignedIn, returnWithOldTokens, signInAtProvider, signOut } from './sign-in.ts';

test('goes to the provider and comes back signed in, until the user signs out there too', async ({
  page,
  platform,
}) => {
  await signInAtProvider(page);
  await page.reload();
  await expectSignedIn(page);

  await returnWithOldTokens(platform, page);
  await expect(page.getByRole('button', { name: MEI })).toBeVisible();

  await signOut(page);
  await expect(page.getByRole('heading', { name: 'You are signed out' })).toBeVisible();
  await page.goto('/oidc/authenticate');
  await expect(page.getByLabel('Password')).toBeVisible();
});

for (const provider of ['is out of reach', 'never answers']) {
  test(`a sign-out opens a new page, and the next user has to sign in, when the provider ${provider}, too`, async ({
    context,
    page,
    platform,
  }) => {
    await signInAtProvider(page);
    const opened = context.waitForEvent('page');
    await page.evaluate(() => void open('/favicon.svg'));
    const sleepingTab = await opened; // holds the tokens and runs no app
    const calls = '/services/single-sign-on/*';
    await (provider === 'never answers' ? platform.hold(calls) : platform.drop(calls));
    await page.reload();
    await signOut(page);
    await expect(page).toHaveURL('/login');

    await platform.restore();
    await platform.release();
    await sleepingTab.goto('/home');
    await expect(sleepingTab).toHaveURL(/login/);
    // Whoever only looks at the provider's page, or comes by another tab, is asked as well.
    for (const tab of [page, await context.newPage()]) {
      await tab.goto('/oidc/authenticate');
      await expect(tab.getByLabel('Password')).toBeVisible();
    }
    await signInAtProvider(page);
    await page.evaluate(() => sessionStorage.clear());
    await page.goto('/oidc/authenticate');
    await expectSignedIn(page);
  });
}

test('a tab opened from another one shares its sign-in, until one of them signs out', async ({
  context,
  page,
  platform,
}) => {
  await signInAtProvider(page);
  const openTab = async (address: string) => {
    const opened = context.waitForEvent('page');
    await page.evaluate((url) => void open(url), address);
    return opened;
  };
  const tabs = [page, await openTab('/home')];
  const sleepingTab = await openTab('/favicon.svg'); // holds the tokens and runs no app
  for (let renewals = 0; renewals < 2; renewals++) {
    await returnWithOldTokens(platform, ...tabs);
    for (const tab of tabs) await expect(tab.getByRole('button', { name: MEI })).toBeVisible();
  }
  await sleepingTab.goto('/home');
  await expect(sleepingTab.getByRole('button', { name: MEI })).toBeVisible();

  await signOut(page);
  for (const tab of [tabs[1], sleepingTab]) await expect(tab).toHaveURL(/login/);
});

test('covers the login page while the provider is awaited, and not after a step back', async ({
  page,
  platform,
}) => {
  await platform.hold('/services/single-sign-on/*');
  await page.goto('/login');
  const button = page.getByRole('button', { name: 'Login via Orvel OS' });
  await button.click();
  await expect(page.getByRole('status')).toBeVisible();
  await expect(button).toBeHidden();
  await platform.release();
  await page.waitForURL('**/sign-in/*');
  await page.goBack();
  await expect(button).toBeVisible();
});

test('leads back to the login page when the provider sends nobody', async ({ page }) => {
  await page.goto('/auth/callback?error=access_denied&state=1');
  await expect(page.getByText('An error has occurred')).toBeVisible();
  await expect(page).toHaveURL('/login');
});
