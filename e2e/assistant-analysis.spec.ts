import { expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

test.use({ viewport: { width: 360, height: 800 } });

test('the assistant explains the figures of any page, or asks an agent about its own', async ({ page }) => {
  await page.goto(`${GALLERY_ORIGIN}/assistant-elements`);
  const wand = page.getByRole('button', { name: 'Smart Analysis' });
  const panel = page.getByRole('complementary', { name: 'Smart Analysis' });
  await wand.click();
  await panel.getByRole('button', { name: 'Compare Sales' }).click();
  await expect(panel).toContainText('Terrace restaurant: 41872');

  await page.setViewportSize({ width: 1200, height: 800 }); // a turned tablet has the figures beside the panel
  await wand.focus();
  await expect(wand).toBeFocused();
  await page.setViewportSize({ width: 360, height: 800 });
  await expect(wand).toHaveCount(0);
  await panel.getByRole('button', { name: 'Close' }).press('Enter');
  await expect(wand).toBeFocused();

  await page.getByRole('switch', { name: 'The assistant has figures of its own' }).press('Space');
  await wand.click();
  await panel
    .getByRole('button', { name: /^Compare/ })
    .first()
    .click();
  await expect(panel.getByText(/^(Calling tool|Processing)/)).toBeVisible();
  await expect(panel).toContainText('Marina Hotel: 1215');
});
