import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('a notice is found, opens its file in the tap, and is signed off', async ({ page, platform }) => {
  await signIn(page, MARCO, '/document-library');
  const category = page.getByRole('link', { name: 'Fire and first aid Unread (1) requiring sign off (1)' });
  await expect(category).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  await category.press('Enter');
  await expect(page.getByText('Walk them once with a colleague.')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
  await page.getByRole('button', { name: 'List' }).click();
  const notice = page.getByRole('link', { name: 'Ways out and meeting point' });
  await expect(notice).toContainText('Unread');
  expect(await findBarriers(page)).toEqual([]);

  await notice.press('Enter');
  const sign = page.getByRole('button', { name: 'Sign Off' });
  await expect(sign).toBeDisabled();
  expect(await findBarriers(page)).toEqual([]);
  await platform.hold('PATCH /services/learning/v1/lxp/noticeboard/*');
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Download' }).click();
  const file = await opened;
  await platform.release();
  await file.waitForURL(/\/latte-art\.png$/);

  await sign.click();
  await page.getByRole('dialog').getByRole('button', { name: 'Sign Off' }).click();
  await expect(sign).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Download' })).toBeFocused();
  await page.goBack();
  await expect(notice).toContainText('Read');
});
