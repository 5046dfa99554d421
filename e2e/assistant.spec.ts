import type { Page } from '@playwright/test';
import { expect, test } from './platform.ts';
import { expectSignedIn, signInAtProvider } from './sign-in.ts';

const launcher = (page: Page) => page.getByRole('button', { name: 'Oskel Assistant' });
const field = (page: Page) => page.getByRole('textbox', { name: 'Type a message' });
const lines = (page: Page) => page.getByRole('log').getByRole('listitem');

async function ask(page: Page, question: string) {
  await field(page).fill(question);
  await field(page).press('Enter');
}

test.beforeEach(async ({ page }) => {
  await signInAtProvider(page);
  await launcher(page).press('Enter');
  await expect(field(page)).toBeFocused();
});

test('an answer grows while it arrives, and is still there after a reload', async ({ page }) => {
  await ask(page, 'How do I close the till?');
  const log = page.getByRole('log');
  await expect(log).toHaveAttribute('aria-busy', 'true');
  await expect(page.locator('qzv-ai-markdown')).toContainText(/\w/);
  await expect(log).toHaveAttribute('aria-busy', 'true'); // there are words, and more to come
  await expect(log).toHaveAttribute('aria-busy', 'false');
  const answer = await page.locator('qzv-ai-markdown').innerText();

  await page.reload();
  await expectSignedIn(page);
  await launcher(page).press('Enter');
  await expect(page.locator('qzv-ai-markdown')).toHaveText(answer, { useInnerText: true });
  await page.getByRole('button', { name: 'New Chat' }).click();
  await expect(lines(page)).toHaveCount(0);
});

test('a question that fails says why, and the next one can be asked', async ({ page }) => {
  await ask(page, 'How do I close the till? !break');
  await expect(page.getByText('Unexpected error')).toBeVisible();
  await ask(page, 'How do I close the till? !busy');
  await expect(page.getByText('Error 503: ')).toBeVisible();
});

test('the panel keeps what is typed, and hands the focus back to its button', async ({ page }) => {
  await field(page).fill('How do I');
  await launcher(page).press('Space');
  await expect(field(page)).toHaveCount(0);
  await expect(launcher(page)).toBeFocused();
  await launcher(page).press('Enter');
  await expect(field(page)).toHaveValue('How do I');
});
