import { type Page, expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

test.use({ permissions: ['clipboard-read', 'clipboard-write'] });

test.beforeEach(({ page }) => page.goto(`${GALLERY_ORIGIN}/inputs`));

const formHolds = (page: Page, value: Record<string, string>) =>
  expect(page.locator('output')).toContainText(JSON.stringify(value).slice(1, -1).replace(':', ': '));

async function paste(page: Page, text: string): Promise<void> {
  await page.evaluate((copied) => navigator.clipboard.writeText(copied), text);
  await page.keyboard.press('ControlOrMeta+v');
}

test('a number field takes whole numbers only', async ({ page }) => {
  await page.getByRole('spinbutton', { name: 'Covers' }).focus();
  await page.keyboard.type('1.5');
  await formHolds(page, { covers: '15' });
  await paste(page, '2.5');
  await paste(page, '2');
  await formHolds(page, { covers: '152' });
  await page.keyboard.press('ArrowDown');
  await formHolds(page, { covers: '151' });
});

test('pasted text goes in at the caret, in one line, and can be undone', async ({ page }) => {
  await page.locator('form').getByRole('textbox', { name: 'Email' }).focus();
  await page.keyboard.type('ferrer@casa.com');
  await page.keyboard.press('Home');
  await paste(page, 'lucia\n.');
  await formHolds(page, { email: 'lucia.ferrer@casa.com' });
  await page.keyboard.press('ControlOrMeta+z');
  await formHolds(page, { email: 'ferrer@casa.com' });
});

test('a word can be composed', async ({ page }) => {
  await page.getByRole('textbox', { name: 'Guest' }).focus();
  const keyboard = await page.context().newCDPSession(page);
  for (const text of ['に', 'にほ', 'にほん', '日本']) {
    await keyboard.send('Input.imeSetComposition', { text, selectionStart: 2, selectionEnd: 2 });
    await formHolds(page, { guest: text });
  }
  await keyboard.send('Input.insertText', { text: '日本' });
  await formHolds(page, { guest: '日本' });
});

test('a mention typed before its list has come is chosen with the pointer', async ({ page }) => {
  const comment = page.getByRole('textbox', { name: 'Write a comment' });
  await expect(comment).toBeVisible();
  let sendList: () => void = () => undefined;
  const isTyped = new Promise<void>((resolve) => (sendList = resolve));
  await page.route('**/*.js', (route) => isTyped.then(() => route.continue()));
  await comment.focus();
  await page.keyboard.type('Thanks @me');
  sendList();
  await page.getByRole('option', { name: 'Mei Tanaka' }).click();
  await page.keyboard.type('!');
  await expect(comment).toHaveValue('Thanks @Mei Tanaka!');
});

test('the list of mentions stays with its field when the page scrolls', async ({ page }) => {
  const comment = page.getByRole('textbox', { name: 'Write a comment' });
  await comment.focus();
  await page.getByRole('main').evaluate((main) => (main.style.cssText = 'height: 100vh; overflow: auto'));
  await expect(async () => {
    await comment.fill('');
    await page.keyboard.type('@');
    await expect(page.getByRole('listbox')).toBeVisible({ timeout: 500 });
  }).toPass();
  const distance = async () =>
    (await page.getByRole('listbox').boundingBox())!.y - (await comment.boundingBox())!.y;
  const before = await distance();
  await page.getByRole('main').evaluate((main) => main.scrollBy(0, 40));
  await expect.poll(distance).toBe(before);
});

test('a text that was cleared by mistake can be brought back', async ({ page }) => {
  const email = page.locator('orvel-input', { has: page.getByRole('textbox', { name: 'Email' }) }).last();
  await email.getByRole('textbox').fill('lucia');
  await email.getByRole('textbox').blur();
  await email.getByRole('button', { name: 'Delete' }).click();
  await formHolds(page, { email: '' });
  await page.keyboard.press('ControlOrMeta+z');
  await formHolds(page, { email: 'lucia' });
});

for (const { width, color } of [
  { width: 991, color: 'rgb(155, 162, 192)' },
  { width: 992, color: 'rgba(0, 0, 0, 0)' },
]) {
  test(`a field with a border on phones only has the colour ${color} at ${width} px`, async ({ page }) => {
    await page.setViewportSize({ width, height: 900 });
    const field = page.getByRole('textbox', { name: 'Bordered on phones only' });
    await field.hover();
    await expect(field.locator('..')).toHaveCSS('border-color', color);
  });
}
