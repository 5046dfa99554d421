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
