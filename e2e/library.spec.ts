import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('a notice is found, opens its file in the tap, and is signed off', async ({ page, platform }) => {
  await signIn(page, MARCO, '/document-library');
  const kitchen = page.getByRole('link', { name: 'Kitchen and allergens Unread (4) requiring sign off (3)' });
  await expect(kitchen).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  await kitchen.press('Enter');
  await expect(page.getByText('Print it and keep it at the pass.')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
  await page.getByRole('button', { name: 'List' }).click();
  const notice = page.getByRole('link', { name: 'Autumn menu' });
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
  await file.waitForURL(/\/dessert-wines\.pdf$/);

  await sign.click();
  await page.getByRole('dialog').getByRole('button', { name: 'Sign Off' }).click();
  await expect(sign).toHaveCount(0);
  await page.goBack();
  await expect(notice).toContainText('Read');
});
