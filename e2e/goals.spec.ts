import type { Page } from '@playwright/test';
import { expect, test } from './platform.ts';
import { LUCIA, signIn } from './sign-in.ts';

const LAST = 'On the phone';

/** Each way to put the last of three objectives first. */
const WAYS: Record<string, (page: Page) => Promise<void>> = {
  key: async (page) => {
    const move = page.getByRole('button', { name: `Move: ${LAST}` });
    for (const place of [2, 1]) {
      await move.press('ArrowUp');
      await expect(move).toHaveAccessibleName(`Move: ${LAST}, ${place}`);
      await expect(move).toBeFocused();
      await expect(page.locator('orvel-veil')).toBeHidden();
    }
  },
  mouse: async (page) => {
    await page.getByRole('heading', { name: LAST }).hover();
    await page.mouse.down();
    const { x, y } = (await page.getByRole('heading', { name: 'At the door' }).boundingBox())!;
    await page.mouse.move(x, y, { steps: 10 });
    await page.mouse.up();
  },
  'a finger that holds it': (page) => dragByFinger(page, 'heading', 300),
  'a finger on its icon': (page) => dragByFinger(page, 'button', 0),
};

/** A finger that moves at once scrolls the page, except on the icon. */
async function dragByFinger(page: Page, role: 'heading' | 'button', holdMs: number) {
  const touch = await page.context().newCDPSession(page);
  const start = page.getByRole(role, { name: role === 'button' ? `Move: ${LAST}` : LAST });
  await start.scrollIntoViewIfNeeded();
  const { x, y } = (await start.boundingBox())!;
  const end = (await page.getByRole('heading', { name: 'At the door' }).boundingBox())!.y;
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    touch.send('Input.dispatchTouchEvent', { type, touchPoints });
  await send('touchStart', { x: x + 10, y: y + 10 });
  await page.waitForTimeout(holdMs);
  for (let step = 1; step <= 10; step++)
    await send('touchMove', { x: x + 10, y: y + 10 + ((end - y - 10) * step) / 10 });
  await send('touchEnd');
}

for (const [way, moveUp] of Object.entries(WAYS)) {
  test(`objectives are put in order by ${way}`, async ({ page }) => {
    await page.setViewportSize({ width: way.includes('finger') ? 375 : 1280, height: 800 });
    await signIn(page, LUCIA, '/career/goals/383');
    const titles = page.locator('orvel-custom-accordion .title');
    await expect(titles).toHaveCount(3);
    await moveUp(page);
    await expect(titles.first()).toHaveText(LAST);
    await expect(page.locator('orvel-veil')).toBeHidden();
    await page.reload();
    await expect(titles.first()).toHaveText(LAST);
  });
}
