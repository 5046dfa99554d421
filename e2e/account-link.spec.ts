import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';

const LINK = '/services/learning/auth/1/link-user-to-learner';

test('links two accounts that belong together', async ({ page, platform }) => {
  await platform.drop(LINK, { times: 1 });
  await platform.fail(LINK, { times: 1 });
  await page.goto('/user-verification?verificationToken=13-1203');
  const confirm = page.getByRole('button', { name: 'Confirm, go to Login' });
  await confirm.click();
  await expect(page.getByText('Poor network connection detected')).toBeVisible();
  await confirm.click();
  await expect(page.getByText('User verification failed. Please contact your manager')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  await confirm.click();
  await expect(page).toHaveURL('/login');
  expect((await platform.calls(LINK)).map(({ body }) => body)).toEqual([
    { hash: '13-1203' },
    { hash: '13-1203' },
    { hash: '13-1203' },
  ]);
});

test('sends nothing for a link that has lost its token', async ({ page, platform }) => {
  await page.goto('/user-verification');
  await page.getByRole('button', { name: 'Confirm, go to Login' }).click();
  await expect(page.getByText("Couldn't verify the account")).toBeVisible();
  expect(await platform.calls(LINK)).toEqual([]);
});
