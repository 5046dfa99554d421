import { expect, test } from '@playwright/test';
import { findBarriers } from './accessibility.ts';
import { GALLERY_ORIGIN } from './origins.mjs';

for (const width of [375, 1440]) {
  for (const brand of ['default', 'red', 'yellow']) {
    test(`every component is accessible with the ${brand} brand at ${width} px`, async ({ page }) => {
      await page.setViewportSize({ width, height: 900 });
      // While something moves or loads, a text may be too pale for a moment.
      await page.emulateMedia({ reducedMotion: 'reduce' });
      await page.goto(`${GALLERY_ORIGIN}/?brand=${brand}`, { waitUntil: 'networkidle' });
      await expect(page.locator('gallery-example').first()).toBeVisible({ timeout: 15_000 }); // a lot to draw
      const names = await page.getByRole('navigation', { name: 'Sections' }).getByRole('link').count();
      // One link leads to all sections.
      await expect(page.locator('section:has(gallery-example)')).toHaveCount(names - 1);
      // Tiles wait for the window to come near.
      for (const tile of await page.locator('orvel-tile-wrapper').all()) await tile.scrollIntoViewIfNeeded();

      expect(await findBarriers(page)).toEqual([]);
      await page.getByRole('button', { name: 'Book now' }).click();
      await expect(page.getByRole('dialog')).toBeFocused();
      expect(await findBarriers(page, '[role=dialog]')).toEqual([]);
    });
  }
}
