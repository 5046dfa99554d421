import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import {
  AMARA,
  LUCIA,
  MARCO,
  expectSignedIn,
  returnWithOldTokens,
  signIn,
  signOut,
  submitPassword,
} from './sign-in.ts';

for (const [token, email] of [
  ['learning', LUCIA],
  ['platform', MARCO],
])
  test(`signs in with a ${token} token, stays signed in and signs out`, async ({ page }) => {
    await page.goto('/home?from=mail');
    await submitPassword(page, email);
    await expectSignedIn(page);
    await expect(page).toHaveURL('/home?from=mail');

    await page.reload();
    await expectSignedIn(page);
    await page.goto('/login');
    await expect(page).toHaveURL('/home');

    await signOut(page);
    await expect(page).toHaveURL('/login');
    await page.goto('/');
    await expect(page).toHaveURL('/login?returnUrl=%2Fhome');
  });

test('asks before a sign-out loses what was typed, and gives it back in other tabs', async ({
  context,
  page,
}) => {
  await signIn(page, MARCO, '/company/suggestions');
  await page.getByRole('textbox').last().fill('Longer breaks');
  const otherTab = await context.newPage();
  await otherTab.goto('/company/suggestions');
  await otherTab.getByRole('textbox').last().fill('More chairs on the terrace');
  await expectSignedIn(otherTab);
  await Promise.all([signOut(page), page.getByRole('button', { name: 'Exit' }).click()]);
  await expect(otherTab).toHaveURL(/login/);
  await submitPassword(otherTab, MARCO);
  await expect(otherTab.getByRole('dialog')).toContainText('More chairs on the terrace');
});

test('signs out without a connection, too, and stays in the app', async ({ context, page }) => {
  await signIn(page);
  await page.getByRole('button', { name: MARCO }).click();
  await page.waitForLoadState('networkidle');
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Sign out' }).click();
  await expect(page.getByRole('textbox', { name: 'Password' })).toBeVisible();
  await context.setOffline(false);
  await submitPassword(page, LUCIA);
  await expectSignedIn(page);
});

test('renews a token that has run out once, unseen', async ({ page, platform }) => {
  await signIn(page, MARCO);
  // The requests for the user leave before there is a new token.
  await returnWithOldTokens(platform, page);
  await expect(page.getByRole('button', { name: MARCO })).toBeVisible();
  expect(await platform.calls('/services/identity/api/auth/1/refresh')).toHaveLength(1);
  await expectSignedIn(page);
  await expect(page.getByRole('alert')).toBeHidden();
});

test('keeps what was typed when the sign-in fails', async ({ page, platform }) => {
  await page.goto('/login?returnUrl=https://elsewhere.example');
  await submitPassword(page, LUCIA, 'wrong');
  await expect(page.getByText('Invalid Credentials')).toBeVisible();
  await expect(page.getByRole('textbox', { name: 'Email' })).toHaveValue(LUCIA);
  await expect(page.getByRole('textbox', { name: 'Email' })).toBeFocused();
  await page.getByRole('textbox', { name: 'Password' }).fill('');
  await page.keyboard.press('Tab');
  await expect(page.getByText('Field required')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  await platform.drop('/services/identity/*', { times: 1 });
  await page.getByRole('textbox', { name: 'Password' }).fill('alameda');
  await page.keyboard.press('Enter');
  await expect(page.getByText('Poor network connection')).toBeVisible();
  await page.getByRole('button', { name: 'Enter' }).click();
  await expectSignedIn(page);
  await expect(page).toHaveURL('/home');
});

test.describe('on a device that is full', () => {
  test.use({ reportsErrors: true });

  test('says that the sign-in has failed', async ({ page }) => {
    await page.addInitScript(() => {
      Storage.prototype.setItem = () => {
        throw new DOMException('Full', 'QuotaExceededError');
      };
    });
    await page.goto('/login');
    await submitPassword(page, LUCIA);
    await expect(page.getByRole('alert')).toContainText('it may be full');
  });
});

test('lets a password manager fill in and enter at once', async ({ page }) => {
  await page.goto('/login');
  const email = page.getByRole('textbox', { name: 'Email' });
  await email.evaluate((field: HTMLInputElement, address) => {
    const form = field.form!;
    form.querySelectorAll('input').forEach((input) => {
      input.value = input === field ? address : 'alameda';
      input.dispatchEvent(new Event('input', { bubbles: true }));
    });
    form.querySelector<HTMLElement>('button[type=submit]')!.click();
  }, MARCO);
  await expectSignedIn(page);
});

test('signs in once, however often Enter is pressed, and leaves the login page', async ({
  page,
  platform,
}) => {
  await page.goto('/login?returnUrl=/login');
  await page.getByRole('textbox', { name: 'Email' }).fill(MARCO);
  await page.getByRole('textbox', { name: 'Password' }).fill('alameda');
  await platform.hold('/services/identity/*');
  for (let presses = 0; presses < 5; presses++) await page.keyboard.press('Enter');
  await platform.release();
  await expectSignedIn(page);
  expect(await platform.calls('/services/identity/api/auth/1/login')).toHaveLength(1);
  await expect(page).toHaveURL('/home');
});

test('moves no button away from under the pointer', async ({ page }) => {
  await page.goto('/login');
  await page.getByRole('textbox', { name: 'Email' }).focus(); // complains when it is left empty
  await page.getByRole('button', { name: 'Forgotten' }).click({ position: { x: 9, y: 5 }, delay: 100 });
  await expect(page.getByRole('button', { name: 'Back to login' })).toBeVisible();
});

test('shows no broken picture while the operator’s own is on its way', async ({ page }) => {
  await page.addInitScript(() => {
    for (const size of ['desktop', 'mobile'])
      localStorage.setItem(`login-background-${size}`, '/terrace.webp');
  });
  await page.route('/terrace.webp', () => undefined); // for ever
  await page.goto('/login');
  await expect(page.getByRole('textbox', { name: 'Email' })).toBeVisible();
  await expect(page.getByRole('img', { name: 'Login background' })).toBeHidden();
});

test('has a password renewed that must be', async ({ page, platform }) => {
  await page.goto('/login');
  await submitPassword(page, AMARA);
  await expect(page.getByRole('heading', { name: 'Password Update Required' })).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
  await platform.fail('/services/identity/reset-password', { times: 1 });
  const reset = page.getByRole('button', { name: 'Reset your password' });
  await reset.click();
  await expect(page.getByText('Error recovering email')).toBeVisible();
  await reset.press('Enter');
  await expect(page.getByText('Password reset email has been sent.')).toBeVisible();
  expect((await platform.calls('/services/identity/reset-password')).at(-1)?.body).toEqual({ email: AMARA });

  await submitPassword(page, AMARA);
  await expect(page.getByRole('heading', { name: 'Accept Terms and Conditions' })).toBeVisible();
});
