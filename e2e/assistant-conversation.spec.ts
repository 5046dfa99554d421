import type { Page } from '@playwright/test';
import { expect, test } from './platform.ts';
import { signInAtProvider } from './sign-in.ts';

test.use({
  permissions: ['microphone', 'clipboard-read', 'clipboard-write'],
  launchOptions: {
    executablePath: process.env.CHROME_PATH || undefined,
    args: ['--use-fake-device-for-media-stream'],
  },
});

const launcher = (page: Page) => page.getByRole('button', { name: 'Oskel Assistant' });
const field = (page: Page) => page.getByRole('textbox', { name: 'Type a message' });

/** The services hear the same question in every recording. */
async function speak(page: Page) {
  await page.getByRole('button', { name: 'Audio' }).click();
  const pause = page.getByRole('button', { name: 'Pause' });
  await expect(pause).toBeVisible();
  await page.waitForTimeout(1100); // shorter recordings count as mistakes
  await pause.click();
}

test.beforeEach(async ({ page }) => {
  await signInAtProvider(page);
  await launcher(page).press('Enter');
});

test('a question can be spoken, and its answer copied as it reads', async ({ page }) => {
  await speak(page);
  const lines = page.getByRole('log').locator('> ol > li');
  await expect(lines.first()).toContainText('How do I close the till?');

  await lines.nth(1).getByRole('button', { name: 'Copy' }).click();
  await expect(page.getByText('Copied to clipboard')).toBeVisible();
  const copy = await page.evaluate(() => navigator.clipboard.readText());
  expect(copy).toContain('Cards need no counting.\nTips go into the blue tin.');
});

test('what was said waits in the field when the panel has been closed meanwhile', async ({
  page,
  platform,
}) => {
  await platform.hold('/services/assistant/transcribe');
  await speak(page);
  await launcher(page).press('Enter');
  await expect(field(page)).toHaveCount(0);
  await launcher(page).press('Enter');
  await expect(field(page)).toHaveValue('');
  await platform.release();
  await expect(field(page)).toHaveValue('How do I close the till?');
});

test('a growing answer is followed until somebody scrolls up', async ({ page }) => {
  await field(page).fill('Read me the handbook');
  await field(page).press('Enter');
  const log = page.getByRole('log');
  const overflow = () => log.evaluate(({ scrollHeight, clientHeight }) => scrollHeight - clientHeight);
  await expect.poll(overflow).toBeGreaterThan(600);
  const question = log.getByText('Read me the handbook');
  await expect(question).not.toBeInViewport();

  await log.evaluate((element) => element.scrollBy(0, -element.scrollHeight));
  await expect(question).toBeInViewport();
  await expect(log).toHaveAttribute('aria-busy', 'false');
  await expect(question).toBeInViewport();
});

test('an answer leads to a screen without taking what is typed along', async ({ page }) => {
  await field(page).fill('Take me to my shifts');
  await field(page).press('Enter');
  const link = page.getByRole('link', { name: 'Go to screen' });
  await expect(link).toBeEnabled();
  await field(page).fill('How do I');
  await link.click();
  await expect(page).toHaveURL('/shifts-and-absences');
  await expect(field(page)).toHaveCount(0);
  await expect(page.getByRole('heading', { level: 1 })).toBeFocused();
  await launcher(page).press('Enter');
  await expect(field(page)).toHaveValue('How do I');
});

test('a long conversation opens at its end, and shows the rest to whoever scrolls up', async ({
  page,
  platform,
}) => {
  const messages = Array.from({ length: 60 }, (_, index) => ({
    id: index + 1,
    role: index % 2 ? 'ai' : 'user',
    text: `Message ${index + 1}`,
    product: 'orvelpavo',
    internalTool: 'assistant',
    interactionType: 'text',
    interactionSource: 'text',
  }));
  const conversation = { id: 4, type: 'assistant', title: 'Till', messages };
  await platform.answer('/services/assistant/current-conversation', conversation);
  await page.reload();
  await launcher(page).press('Enter');
  const log = page.getByRole('log');
  await expect(log.getByText('Message 60')).toBeInViewport();
  expect(await log.getByRole('listitem').count()).toBeLessThan(60);
  await log.focus();
  await expect(async () => {
    await page.keyboard.press('Home');
    await expect(log.getByText('Message 1', { exact: true })).toBeInViewport({ timeout: 100 });
  }).toPass({ intervals: [100] });
});
