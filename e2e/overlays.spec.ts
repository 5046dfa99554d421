import { Page, expect, test } from '@playwright/test';
import { findBarriers } from './accessibility.ts';
import { GALLERY_ORIGIN } from './origins.mjs';

const OPENER = 'Closed by its buttons only';

async function openDialog(page: Page): Promise<void> {
  await page.getByRole('button', { name: OPENER }).press('Enter');
  await expect(page.getByRole('dialog', { name: 'Thank you, Lucía' })).toBeFocused();
}

test('a dialog keeps the keyboard until it is answered, then gives it back', async ({ page }) => {
  await page.goto(`${GALLERY_ORIGIN}/dialogs`);
  await openDialog(page);
  expect(await findBarriers(page, '[role=dialog]')).toEqual([]);
  const buttons = page.getByRole('dialog').getByRole('button');
  for (const name of ['Close', 'Cancel', 'Accept', 'Close']) {
    await page.keyboard.press('Tab');
    await expect(buttons.filter({ hasText: name })).toBeFocused();
  }
  await page.keyboard.press('Escape');
  await buttons.filter({ hasText: 'Accept' }).press('Enter');
  await expect(page.getByRole('button', { name: OPENER })).toBeFocused();
});

test('a dialog that closes by a tap beside it also has a button for that', async ({ page }) => {
  await page.setViewportSize({ width: 375, height: 800 });
  await page.goto(`${GALLERY_ORIGIN}/dialogs`);
  for (const opener of [
    page.getByRole('button', { name: 'A text' }),
    page.locator('figure', { hasText: 'confirm-delete' }).getByRole('button', { name: 'Cancel' }),
  ]) {
    await opener.press('Enter');
    await expect(page.getByRole('dialog')).toBeFocused();
    await page.keyboard.press('Tab');
    await expect(page.getByRole('dialog').getByRole('button', { name: 'Close' })).toBeFocused();
    await page.keyboard.press('Enter');
    await expect(opener).toBeFocused();
  }
});

test('a dialog lies above drawers and below toasts, which stay in reach', async ({ page }) => {
  await page.goto(`${GALLERY_ORIGIN}/toasts`);
  await page.getByRole('button', { name: 'error', exact: true }).click();
  await page.getByRole('link', { name: 'dialogs' }).click();
  await page.evaluate(() => {
    const drawer = document.createElement('aside');
    drawer.style.cssText = 'position: fixed; inset: 0; z-index: var(--orvel-z-drawer)';
    document.querySelector('orvel-root')!.append(drawer);
  });
  await openDialog(page);

  const toast = page.locator('orvel-root > orvel-toast').getByRole('alert');
  await page.keyboard.press('Shift+Tab');
  await expect(toast.getByRole('button')).toBeFocused();
  await toast.getByRole('button').click();
  await expect(toast).toHaveCount(0);
  await page.getByRole('dialog').getByRole('button', { name: 'Cancel' }).click();
  await expect(page.getByRole('dialog')).toHaveCount(0);
});

for (const { width, place, above, below } of [
  { width: 992, place: 'at the lower edge', above: 509, below: 0 },
  { width: 993, place: 'in the middle', above: 254.5, below: 254.5 },
]) {
  test(`a dialog opens ${place} of a window ${width} px wide`, async ({ page }) => {
    await page.setViewportSize({ width, height: 900 });
    await page.goto(`${GALLERY_ORIGIN}/dialogs`);
    await openDialog(page);
    await expect
      .poll(async () => {
        const { y, height } = (await page.getByRole('dialog').boundingBox())!;
        return { above: y, below: 900 - y - height };
      })
      .toEqual({ above, below });
  });
}

test('a tooltip hangs above the middle of its element while the pointer is there', async ({ page }) => {
  await page.goto(`${GALLERY_ORIGIN}/tooltips`);
  const host = page.getByText('warning-400', { exact: true }).first();
  await host.hover();
  const element = (await host.boundingBox())!;
  const bubble = (await page.getByRole('tooltip').boundingBox())!;
  expect(bubble.y + bubble.height).toBeCloseTo(element.y - 8, 0);
  expect(bubble.x + bubble.width / 2).toBeCloseTo(element.x + element.width / 2, 0);
  await page.mouse.move(0, 0);
  await expect(page.getByRole('tooltip')).toHaveCount(0);
});

test.describe('with a finger', () => {
  test.use({ hasTouch: true, viewport: { width: 375, height: 800 } });

  test('a tooltip stays from one tap to the next, all of it in the window', async ({ page }) => {
    await page.goto(`${GALLERY_ORIGIN}/tooltips`);
    await page.getByRole('button', { name: 'Your colleagues see this rating' }).tap();
    const bubble = page.getByRole('tooltip');
    await expect(bubble).toBeInViewport({ ratio: 1 });
    await page.getByRole('heading').first().tap();
    await expect(bubble).toHaveCount(0);
  });
});

test('a tooltip shows where the keyboard is, until Escape', async ({ page }) => {
  await page.goto(`${GALLERY_ORIGIN}/tooltips`);
  const text = 'Your colleagues see this rating';
  await page.getByRole('button', { name: text }).focus();
  await expect(page.getByRole('tooltip')).toHaveText(text);
  await page.keyboard.press('Escape');
  await expect(page.getByRole('tooltip')).toHaveCount(0);
});

test('a box beside a button opens for the keyboard, which finds what is to be pressed in it', async ({
  page,
}) => {
  await page.goto(`${GALLERY_ORIGIN}/tooltips`);
  const opener = page.getByRole('button', { name: 'Rest here' });
  await opener.focus();
  const link = page.getByRole('button', { name: 'See all' });
  await expect(link).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(link).toBeFocused();
  await page.keyboard.press('Enter');
  await expect(page.getByText('see-more')).toBeVisible();
  await expect(opener).toBeFocused();
});
