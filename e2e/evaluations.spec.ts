import type { Page } from '@playwright/test';
import { expect, test } from './platform.ts';
import { MARCO, signIn, signOut } from './sign-in.ts';

const JONAS = 'jonas.lindqvist@casa-alameda.com';
const DANIEL = 'daniel.ortega@casa-alameda.com';

async function answerAll(page: Page) {
  const survey = page.getByRole('dialog', { name: 'Guest care' });
  for (const block of ['With guests', 'With colleagues', 'Knowing']) {
    await expect(survey.getByRole('heading', { name: block })).toBeVisible();
    for (const question of await survey.getByRole('radiogroup').all())
      await question.getByRole('radio', { name: 'Happy', exact: true }).press('Space');
    await survey.getByRole('button', { name: /Next|Send/, disabled: false }).press('Enter');
  }
  const question = page.locator('orvel-master-modal');
  await question.getByRole('button', { name: 'Cancel' }).press('Enter');
  await expect(survey.locator(':focus')).toHaveCount(1); // and not lost
  await survey.getByRole('button', { name: 'Send' }).press('Enter');
  await question.getByRole('button', { name: 'Submit' }).press('Enter');
}

test('feedback goes by way of the manager to the colleague for whom it was written', async ({ page }) => {
  const evaluation = page.getByRole('button', { name: /Guest care .*Daniel Ortega Head chef/ });

  await signIn(page, MARCO, '/career/evaluations?tab=pending');
  await page.getByRole('button', { name: 'Evaluate coworkers Working together' }).click();
  await page.goBack();
  await page.getByRole('button', { name: 'Evaluate coworkers Guest care' }).click();
  await page.getByRole('searchbox', { name: 'Search' }).fill('ortega');
  await page.getByRole('button', { name: 'Daniel Ortega' }).click();
  await page.getByRole('combobox', { name: 'Period' }).click();
  await page.getByRole('option').first().click();
  await page.getByRole('button', { name: 'Start' }).click();
  await answerAll(page);
  await page.getByRole('tab', { name: 'Given' }).click();
  await page.getByText('Pending to be sent').click();
  await expect(evaluation).toBeVisible();
  await signOut(page);

  await signIn(page, JONAS, '/career/evaluations?tab=toReview');
  await page.getByText('Reviews').click();
  await evaluation.click();
  await page.getByRole('button', { name: 'Request Review' }).click();
  await page.getByRole('textbox', { name: 'Write a note' }).fill('What could be better?');
  await page.getByRole('button', { name: 'Request Review' }).click();
  await expect(page.getByText('Note sent to evaluator')).toBeVisible();
  await page.getByRole('button', { name: 'Validate and send' }).press('Enter'); // where the last one was
  const question = page.locator('orvel-evaluation-validate-modal');
  await question.getByRole('button', { name: 'Validate and send' }).press('Enter');
  await expect(page.getByText('The feedback has been validated and sent')).toBeVisible();
  await expect(evaluation).toHaveCount(0);
  await signOut(page);

  await signIn(page, DANIEL, '/career/evaluations');
  await page.getByRole('button', { name: /Guest care .*Marco Bellini/ }).click();
  await expect(page.getByRole('dialog', { name: 'Feedback received from' })).toContainText('100%');
  await page.getByRole('button', { name: 'See all answers' }).click();
  const answers = page.getByRole('dialog', { name: 'Guest care' });
  await expect(answers.getByRole('radio', { name: 'Happy', exact: true }).first()).toBeChecked();
  await answers.getByRole('button', { name: 'Return' }).press('Enter'); // where the last one was
  await expect(page.getByRole('dialog', { name: 'Feedback received from' })).toBeVisible();
});
