import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('an appraisal is written in pieces, and handed in with its file when people say so', async ({
  page,
}) => {
  await page.setViewportSize({ width: 375, height: 800 });
  await signIn(page, MARCO, '/career/appraisals');
  const card = page.getByRole('link', { name: 'Autumn conversation' });
  await card.press('Enter');
  const evening = page.getByRole('textbox', { name: 'Which evening are you proud of?' });
  await evening.fill('The one without power');
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click();

  await card.press('Enter');
  await expect(evening).toHaveValue('The one without power');
  await page.getByRole('heading', { name: 'What comes next' }).click();
  await page.getByText('At the bar').click();
  await page.getByRole('button', { name: 'Delete: My wine list.png' }).click();
  const list = { name: 'With the reds.png', mimeType: 'image/png', buffer: Buffer.from('Rioja') };
  await page.locator('input[type=file]').setInputFiles(list);
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByRole('button', { name: 'Yes, submit' }).press('Enter');

  await expect(page.getByText('Item submitted').first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Submit' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(card).toContainText('Submitted');
  await card.press('Enter');
  await page.getByRole('heading', { name: 'What comes next' }).click();
  await expect(page.getByRole('button', { name: 'Download: With the reds.png' })).toBeVisible();
});
