import { findBarriers } from './accessibility';
import { expect, test } from './platform';
import { MARCO, expectSignedIn, submitPassword } from './sign-in';

const STAFF_INFO = '/services/time-and-attendance/v5/api/StaffInfo';

test('the legal notice stays through "back" and a reload, until it is accepted', async ({
  page,
  platform,
}) => {
  await platform.answer(`${STAFF_INFO}/UserData`, { Id: 1202, LegalWarning: false });
  await page.goto('/login');
  await submitPassword(page, MARCO);
  await page.waitForURL('/kiv-legal-notice');
  await page.goBack();
  await expect(page).toHaveURL('/kiv-legal-notice');
  await expect(page.getByRole('button', { name: 'Accept Legal Notice' })).toBeVisible();
  await page.reload();

  await page.getByRole('button', { name: 'Privacy Policy' }).click();
  const dialog = page.getByRole('dialog', { name: 'Privacy Policy' });
  await expect(dialog).toContainText('only while you clock in');
  expect(await findBarriers(page)).toEqual([]);
  await dialog.getByRole('button', { name: 'Close' }).click();

  await page.getByText('I have read and accept').click();
  await page.getByRole('button', { name: 'Accept Legal Notice' }).click();
  await expectSignedIn(page);
  await platform.restore();
  await page.reload();
  await expectSignedIn(page);
  expect(await platform.calls(`${STAFF_INFO}/InsertLegalNotice`)).toHaveLength(1);
});
