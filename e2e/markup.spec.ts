import { expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

test('markup from a service keeps its style and its video, and runs no script', async ({ page }) => {
  await page.route('https://player.vimeo.com/**', (route) => route.fulfill({ body: 'The film' }));
  const picture = page.waitForEvent('response', (response) => response.url().endsWith('/none.png'));
  await page.goto(`${GALLERY_ORIGIN}/markup`);
  await expect(page.getByText('Our new menu')).toHaveCSS('text-align', 'center');
  await expect(page.frameLocator('iframe').getByText('The film')).toBeVisible();
  await (await picture).finished();
  await expect(page).not.toHaveTitle('A script has run');
});
