import { type Page, expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

test.beforeEach(async ({ page }) => {
  await page.clock.setFixedTime(new Date('2026-10-14T10:00'));
  await page.goto(`${GALLERY_ORIGIN}/calendars`);
});

const example = (page: Page, name: string) => page.locator('gallery-example', { hasText: name });

for (const name of ['Month', 'One week', 'Sunday first'])
  test(`each day stands below the name of its weekday: ${name}`, async ({ page }) => {
    const calendar = example(page, name);
    await expect(calendar.getByRole('option').first()).toBeVisible();
    const places = await calendar.locator('abbr, [role=option]').evaluateAll((elements) =>
      elements.map((element) => {
        const { left, width } = element.getBoundingClientRect();
        const weekday = (element.getAttribute('aria-label') ?? element.textContent).slice(0, 3);
        return `${weekday} ${Math.round(left + width / 2)}`;
      }),
    );
    expect(new Set(places).size).toBe(7);
  });

test.describe('on a phone', () => {
  test.use({ viewport: { width: 375, height: 900 }, hasTouch: true });

  test('a finger folds the month into a week, and the page learns the new height', async ({ page }) => {
    const calendar = example(page, 'On the phone').locator('orvel-calendar');
    const days = calendar.getByRole('option');
    const touch = await page.context().newCDPSession(page);
    const swipe = async (x: number, y: number) => {
      await days.nth(3).hover(); // waits until nothing moves
      const start = (await days.nth(3).boundingBox())!;
      for (const [type, part] of [
        ['touchStart', 0],
        ['touchMove', 0.5],
        ['touchMove', 1],
      ] as const)
        await touch.send('Input.dispatchTouchEvent', {
          type,
          touchPoints: [{ x: start.x + 10 + x * part, y: start.y + 10 + y * part }],
        });
      await touch.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
    };
    const height = async () => `${Math.round((await calendar.boundingBox())!.height)} px high`;
    const knowsHeight = () =>
      expect(async () =>
        expect(await example(page, 'On the phone').locator('output').textContent()).toBe(await height()),
      ).toPass();

    await knowsHeight();
    await swipe(0, -60);
    await expect(days).toHaveCount(7);
    await knowsHeight();
    await swipe(-60, 0);
    await expect(days).toHaveText(['19', '20', '21', '22', '23', '24', '25']);
    await swipe(0, 60);
    await expect(days).toHaveCount(31);
    await knowsHeight();
  });
});

test('a date is chosen by keyboard, and the field gets the focus back', async ({ page }) => {
  const field = page.getByRole('combobox', { name: 'From date' });
  await field.press('Enter');
  const calendar = page.getByRole('dialog', { name: 'From date' });
  await expect(calendar.getByRole('option', { selected: true })).toBeFocused();
  await page.keyboard.press('Escape');
  await expect(field).toBeFocused();

  await field.press('ArrowDown');
  await expect(calendar.getByRole('option', { selected: true })).toBeFocused();
  await page.keyboard.press('ArrowRight');
  await expect(calendar.getByRole('option', { name: 'October 15' })).toBeFocused();
  await page.keyboard.press('Space');
  await expect(field).toBeFocused();
  await expect(field).toHaveValue('2026/10/15');
});

test('Escape closes a calendar before the next key, which opens it again', async ({ page }) => {
  const field = page.getByRole('combobox', { name: 'From date' });
  const day = page.getByRole('dialog', { name: 'From date' }).getByRole('option', { selected: true });
  const date = await field.inputValue();
  await field.press('Enter');
  await expect(day).toBeFocused();
  await page.evaluate(() => {
    for (const key of ['Escape', 'Enter'])
      document.activeElement!.dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true }));
  });
  await expect(day).toBeFocused();
  await expect(field).toHaveValue(date);
});
