import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

const APPRAISAL = '/services/learning/v1/lxp/appraisals/336';

test('an appraisal is written in pieces and handed in once, also when nobody hears of it', async ({
  page,
  platform,
}) => {
  await signIn(page, MARCO, '/career/appraisals/336/Autumn%20conversation');
  const evening = page.getByRole('textbox', { name: 'Which evening are you proud of?' });
  await evening.fill('Table twelve');
  await platform.hold(`PATCH ${APPRAISAL}`);
  await page.getByRole('button', { name: 'Save progress' }).press('Enter');
  await expect(page.locator('orvel-veil')).toBeVisible();
  await evening.focus();
  await page.keyboard.type('would be lost');
  await expect(evening).toHaveValue('Table twelve');
  await platform.release();
  await platform.restore();
  await expect(page.getByText('The item has been saved')).toBeVisible();

  await page.reload();
  await expect(evening).toHaveValue('Table twelve');
  await page.getByRole('button', { name: 'Submit' }).press('Enter');
  await page.getByRole('button', { name: 'Yes, submit' }).press('Enter');
  // Led to what is missing, the user still has the way back.
  await expect(page.getByRole('button', { name: 'Back', exact: true })).toBeInViewport();
  const place = page.getByRole('radiogroup', { name: 'Where do you see yourself in a year?' });
  await place.getByText('At the bar').click();
  await page.getByRole('button', { name: 'Delete: My wine list.png' }).press('Enter');
  const file = page.getByRole('button', { name: 'Download: Whites.png' });
  const list = { name: 'Whites.png', mimeType: 'image/png', buffer: Buffer.from('…') };
  await page.locator('input[type=file]').setInputFiles(list);

  await platform.lose(`PATCH ${APPRAISAL}`);
  await page.getByRole('button', { name: 'Submit' }).press('Enter');
  await page.getByRole('button', { name: 'Yes, submit' }).press('Enter');
  await expect(page.getByText('Item submitted')).toBeVisible();
  await expect(file).toBeVisible();
  expect(await platform.calls(`PATCH ${APPRAISAL}`)).toHaveLength(2);

  await page.reload();
  await expect(evening).toBeDisabled();
  await page.getByRole('heading', { name: 'What comes next' }).click();
  await expect(file).toBeVisible();
});
