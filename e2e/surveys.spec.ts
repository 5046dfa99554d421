import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { signIn } from './sign-in.ts';

test('a survey is answered block by block, by keyboard too', async ({ page, platform }) => {
  await page.setViewportSize({ width: 360, height: 800 });
  await signIn(page);
  await page.getByText('The new lockers').click();
  const survey = page.getByRole('dialog', { name: 'The new lockers' });
  await expect(survey.getByText('They come in two sizes.')).toBeVisible();
  await survey.getByRole('button', { name: 'Next' }).press('Enter');

  await expect(survey.getByRole('button', { name: 'Send' })).toBeDisabled();
  await expect(survey.getByRole('region', { name: 'The new lockers' })).toBeFocused();
  expect(await findBarriers(page)).toEqual([]);
  await page.keyboard.press('Tab');
  await page.keyboard.press('ArrowDown');
  await expect(survey.getByRole('radio', { name: 'Large' })).toBeChecked();
  await page.goBack(); // to the first block, not from the page
  await expect(survey.getByRole('button', { name: 'Cancel' })).toBeVisible();
  await survey.getByRole('button', { name: 'Next' }).click();

  await survey.getByText('Small').click();
  await survey.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('Survey Sent')).toBeVisible();
  await expect(survey).toHaveCount(0);
  const [, , last] = await platform.calls('POST /services/engagement/v1/eng/push_survey/blocks/*');
  expect(last.body).toEqual({
    push_answers: [
      { question_id: 631, content: '6310' },
      { question_id: 632, content: null },
    ],
  });
  // Its tile, which had the focus again, is gone.
  await expect(page.getByRole('heading', { level: 1 })).toBeFocused();
});
