import type { Locator, Page } from '@playwright/test';
import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { expectSignedIn, signInAtProvider, signOut } from './sign-in.ts';

const launcher = (page: Page) => page.getByRole('button', { name: 'Oskel Assistant' });
const field = (page: Page) => page.getByRole('textbox', { name: 'Type a message' });
const log = (page: Page) => page.getByRole('log');
const answer = (page: Page) => page.locator('qzv-ai-markdown');
const news = (page: Page) => page.locator('qzv-ai-chatbot > [role=status]'); // what screen readers read out

async function ask(page: Page, question: string) {
  await field(page).fill(question);
  await expect(page.getByRole('button', { name: 'Send', exact: true })).toBeEnabled(); // no answer is on its way
  await field(page).press('Enter');
}

test.beforeEach(async ({ page }) => {
  await signInAtProvider(page);
  await launcher(page).press('Enter');
  await expect(field(page)).toBeFocused();
});

test('an answer shows while it arrives, and is there as a whole after a reload', async ({ page }) => {
  await ask(page, 'How do I close the till? !silence');
  await expect(answer(page)).toContainText('Count the cash');
  await expect(log(page)).toHaveAttribute('aria-busy', 'true');
  await expect(answer(page)).not.toContainText('blue tin');
  await expect(news(page)).toHaveText('Wait a moment please...');

  await page.reload();
  await expectSignedIn(page);
  await launcher(page).press('Enter');
  await expect(answer(page)).toContainText('blue tin');
  await page.getByRole('button', { name: 'New Chat' }).click();
  await expect(log(page).getByRole('listitem')).toHaveCount(0);
});

test('a question that fails says why, and the next one can be asked', async ({ page }) => {
  await ask(page, 'How do I close the till? !break');
  await expect(log(page)).toContainText('Unexpected error');
  await expect(news(page)).toHaveText('Unexpected error');
  await ask(page, 'How do I close the till? !busy');
  await expect(log(page)).toContainText('Error 503: ');
  await expect(news(page)).toContainText('Error 503: ');
});

test('the panel hands the focus back to its button, and keeps what is typed until a sign-out', async ({
  page,
}) => {
  await field(page).fill('How do I');
  await launcher(page).press('Space');
  await expect(field(page)).toHaveCount(0);
  await expect(launcher(page)).toBeFocused();
  await launcher(page).press('Enter');
  await expect(field(page)).toHaveValue('How do I');
  await Promise.all([signOut(page), page.getByRole('button', { name: 'Exit' }).click()]);
});

test('nothing can be asked before the earlier answers are there', async ({ page, platform }) => {
  await platform.hold('/services/assistant/current-conversation');
  await page.reload();
  await launcher(page).press('Enter');
  await expect(field(page)).toBeDisabled();
  await platform.release();
  await expect(field(page)).toBeFocused();
});

test('greeting and answer are open to everybody', async ({ page }) => {
  await expect(log(page)).toContainText('Mei');
  expect(await findBarriers(page, 'qzv-ai-full-assistant')).toEqual([]);
  await ask(page, 'How do I close the till?');
  await expect(page.getByRole('button', { name: 'When is breakfast?' })).toBeEnabled();
  expect(await findBarriers(page, 'qzv-ai-full-assistant')).toEqual([]);
});

test.describe('on a phone', () => {
  test.use({ viewport: { width: 360, height: 800 } });

  test('of an answer that is too wide only the table scrolls sideways', async ({ page }) => {
    await ask(page, 'Show me the prices');
    const overflow = (part: Locator) =>
      part.evaluate(({ scrollWidth, clientWidth }) => scrollWidth - clientWidth);
    await expect.poll(() => overflow(answer(page).getByRole('table'))).toBeGreaterThan(0);
    await expect(log(page)).toHaveAttribute('aria-busy', 'false');
    expect(await overflow(log(page))).toBe(0);
  });

  test('the Tab key finds nothing of the page behind the panel', async ({ page }) => {
    const places = new Set<string | undefined>();
    for (let times = 0; times < 20; times++) {
      await page.keyboard.press('Tab');
      places.add(await page.evaluate(() => document.activeElement?.localName));
    }
    places.delete('body'); // between the last and the first
    expect([...places]).toEqual(['qzv-ai-full-assistant']);
    await page.getByRole('button', { name: 'Close' }).press('Enter');
    await expect(launcher(page)).toBeFocused();
  });
});
