import type { Locator } from '@playwright/test';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test.use({ hasTouch: true, viewport: { width: 375, height: 800 } });

/** Taps twice within a fifth of a second, however slow the machine: the second tap waits for `change`. */
async function tapTwice(control: Locator, change: () => Promise<unknown>) {
  const page = control.page();
  const touchscreen = await page.context().newCDPSession(page);
  const { x, y, width, height } = (await control.boundingBox())!;
  const now = Date.now() / 1000;
  for (const timestamp of [now, now + 0.2]) {
    const touchPoints = [{ x: x + width / 2, y: y + height / 2 }];
    await touchscreen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints, timestamp });
    await touchscreen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [], timestamp });
    if (timestamp === now) await change();
  }
}

test('"Next" sends one block of a survey, and not the next one too', async ({ page }) => {
  await signIn(page, MARCO, '/company/questions');
  await page.getByText('How was your first month with us?').tap();
  const survey = page.getByRole('dialog', { name: 'How was your first month with us?' });
  await survey.getByRole('radio').first().check();
  await survey.getByText('My buddy').tap();
  await survey.getByRole('radio', { name: '10' }).check();
  const nextQuestion = survey.getByRole('radiogroup', { name: 'I know whom to ask.' });
  await tapTwice(survey.getByRole('button', { name: 'Next' }), () => nextQuestion.waitFor());
  await nextQuestion.getByRole('radio', { name: 'Happy', exact: true }).check();
});

test('"Submit" leaves the result of a knowledge check on the screen', async ({ page }) => {
  await signIn(page, MARCO, '/learning/knowledge-checks');
  await page.getByText('Can you spot all fourteen?').first().tap();
  const questions = page.getByRole('dialog', { name: 'Can you spot all fourteen?' });
  for (const answer of ['Spelt', 'Sesame']) await questions.getByText(answer).tap();
  await questions.getByRole('button', { name: 'Next' }).tap();
  for (const answer of ['Ask the kitchen', '14']) await questions.getByText(answer, { exact: true }).tap();
  const ok = page.getByRole('button', { name: 'Ok' });
  await tapTwice(questions.getByRole('button', { name: 'Submit' }), () => ok.tap({ trial: true }));
  await expect(ok).toBeVisible();
});

test('a paper opens once', async ({ page }) => {
  await signIn(page, MARCO, '/document-library/documents');
  await page.evaluate(() => {
    const { open } = window;
    window.open = (...address) => {
      document.body.dataset.opened = `${document.body.dataset.opened ?? ''}I`;
      return open(...address);
    };
  });
  const contract = page.getByRole('link', { name: 'Contract' });
  await contract.scrollIntoViewIfNeeded();
  const body = page.locator('body');
  await tapTwice(contract, () => expect(body).toHaveAttribute('data-opened'));
  expect(await body.getAttribute('data-opened')).toBe('I');
});
