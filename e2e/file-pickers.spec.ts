import { join } from 'node:path';
import { Locator, Page, expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

const PICTURE = join(import.meta.dirname, '../src/root/apple-touch-icon.png');

/** Lets go of a file over an element, as the device's file manager does. */
async function drop(page: Page, target: Locator): Promise<void> {
  const { x, y, width, height } = (await target.boundingBox())!;
  const browser = await page.context().newCDPSession(page);
  for (const type of ['dragEnter', 'dragOver', 'drop'] as const) {
    await browser.send('Input.dispatchDragEvent', {
      type,
      x: x + width / 2,
      y: y + height / 2,
      data: { items: [], files: [PICTURE], dragOperationsMask: 1 },
    });
  }
}

test('a dropped file is taken by the zone, and opens nowhere else', async ({ page }) => {
  await page.goto(`${GALLERY_ORIGIN}/file-pickers`);
  const example = page.locator('gallery-example', { hasText: 'For one picture' });
  const file = example.getByText('apple-touch-icon.png', { exact: true });
  const zone = example.locator('label');

  await drop(page, example.getByRole('heading'));
  await expect(file).toHaveCount(0);
  await drop(page, zone);
  await expect(file).toHaveCount(1);
  await drop(page, zone);
  await expect(file).toHaveCount(1);
  await example.getByRole('button', { name: 'Delete: apple-touch-icon.png' }).press('Enter');
  await expect(file).toHaveCount(0);
  await page.keyboard.press('Shift+Tab');
  await expect(zone.locator('input')).toBeFocused();
  expect(page.context().pages(), 'tabs').toHaveLength(1);
});
