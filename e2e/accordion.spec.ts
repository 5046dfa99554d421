import { expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

test('large text on a phone leaves the words of a title whole', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 800 });
  await page.goto(`${GALLERY_ORIGIN}/accordions`);
  await page.addStyleTag({ content: ':root { font-size: 125% }' });
  const { height } = (await page.getByRole('heading', { name: 'During service' }).boundingBox())!;
  expect(height).toBeLessThan(150); // three lines: two words and their count
});
