import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('papers and certificates open at the first tap, however slow the connection', async ({
  page,
  platform,
}) => {
  await signIn(page, MARCO, '/document-library/documents');
  const contract = page.getByRole('link', { name: 'Contract' });
  await expect(contract).toContainText('Full time');
  expect(await findBarriers(page)).toEqual([]);

  await platform.hold('/services/time-and-attendance/v5/api/File/DownloadUrlFile');
  const paper = page.waitForEvent('popup');
  await contract.press('Enter');
  await expect((await paper).getByText('Loading your content')).toBeVisible();
  await platform.release();
  await expect(await paper).toHaveURL(/\/staff-document\.pdf$/);

  await page.getByRole('tab', { name: 'Certificates' }).click();
  const certificate = page.waitForEvent('popup');
  await page.getByRole('link', { name: 'Fire safety for front of house' }).press('Enter');
  await expect(await certificate).toHaveURL(/\/certificate\.pdf\?access_code=/);
  await expect(page.getByText('The certificate has been downloaded.')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
});
