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
  // Some browsers show the file in its window, others store it.
  await expect.poll(() => platform.calls('/services/documents/staff-document.pdf')).toHaveLength(1);

  await page.getByRole('tab', { name: 'Certificates' }).click();
  await page.getByRole('link', { name: 'Fire safety for front of house' }).press('Enter');
  await expect
    .poll(() => platform.calls('/services/documents/certificate.pdf'))
    .toMatchObject([{ query: expect.stringContaining('access_code=') }]);
  await expect(page.getByText('The certificate has been downloaded.')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
});
