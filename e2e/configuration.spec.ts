import { expect, test } from './platform.ts';
import { LUCIA, MARCO, signIn, submitPassword } from './sign-in.ts';

const LEARNING = '/services/learning';

test('takes on the operator’s words, and asks for them once', async ({ page, platform }) => {
  await signIn(page, MARCO, '/document-library/noticeboard');
  await expect(page.getByRole('heading', { name: 'Staff notices' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Staff notices' })).toBeVisible();
  expect(await platform.calls(`${LEARNING}/v1/lxp/settings`)).toHaveLength(1);
  expect(await platform.calls(`${LEARNING}/v2/branding`)).toHaveLength(1);
});

test('loads again what could not be had at the sign-in', async ({ page, platform }) => {
  await platform.fail(`${LEARNING}/products`, { times: 1 });
  await page.goto('/login');
  await submitPassword(page, LUCIA);
  await expect(page.getByRole('heading', { name: 'Please try logging out' })).toBeVisible();
  await expect(page.getByText('An error has occurred loading')).toBeVisible();
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect.poll(() => platform.calls(`${LEARNING}/v1/lxp/settings`)).toHaveLength(1);
  await page.goto('/news');
  await expect(page.getByRole('heading', { name: 'News', level: 1 })).toBeVisible();
});

test('gets to know the user again when a product has come back', async ({ page, platform }) => {
  await page.clock.install();
  await platform.fail('/services/engagement/v1/eng/settings', { times: 1 });
  await signIn(page, MARCO);
  await page.clock.fastForward('10:00');
  await expect.poll(() => platform.calls('/services/engagement/v1/eng/employees/me')).toHaveLength(1);
});

test('stays with the former operator, in both services, when another one is refused', async ({
  page,
  platform,
}) => {
  await signIn(page, MARCO, '/about');
  await platform.fail('PUT /services/operator-platform/user/default-operator/102');
  await page.getByRole('button', { name: 'Casa Alameda Hotels' }).click();
  await page.getByRole('option', { name: 'Brasa Grill Houses' }).click();
  await expect(page.getByRole('heading', { name: 'Applying operator configuration' })).toBeHidden();
  await expect(page.getByText('An error has occurred while setting active operator')).toBeVisible();
  expect(await platform.calls(`PUT ${LEARNING}/*`)).toEqual([]);
});
