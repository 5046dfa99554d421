import { expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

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
