import { readdirSync } from 'node:fs';
import { type Page, test as base, expect } from '@playwright/test';
import { findBarriers } from './accessibility.ts';
import { GALLERY_ORIGIN } from './origins.mjs';

/** One page shows a worker's sections in turn: to open it takes as long as to look through one of them. */
const test = base.extend<object, { gallery: Page }>({
  gallery: [
    async ({ browser }, use) => {
      // While something moves, a text may be too pale for a moment.
      const page = await browser.newPage({ reducedMotion: 'reduce' });
      await page.goto(`${GALLERY_ORIGIN}/type`);
      await use(page);
      await page.close();
    },
    { scope: 'worker' },
  ],
});

const SECTION_FILE = '.section.ts';

for (const file of readdirSync('src/gallery/sections').filter((name) => name.endsWith(SECTION_FILE))) {
  const section = file.replace(SECTION_FILE, '');
  test(`the section "${section}" is accessible with every brand, on phones and desks`, async ({
    gallery,
  }) => {
    const links = (navigation: string) =>
      gallery.getByRole('navigation', { name: navigation }).getByRole('link');
    await links('Sections').getByText(section.replaceAll('-', ' '), { exact: true }).press('Enter');
    await expect(gallery.locator(`#${section} gallery-example`).first()).toBeVisible();
    // Tiles wait for the window to come near.
    for (const tile of await gallery.locator('orvel-tile-wrapper').all()) await tile.scrollIntoViewIfNeeded();
    for (const width of [375, 1440]) {
      await gallery.setViewportSize({ width, height: 900 });
      for (const brand of await links('Brand').all()) {
        await brand.dispatchEvent('click'); // a key would go to a field that takes the focus when it is drawn
        await expect(brand).toHaveAttribute('aria-current', 'true');
        expect(await findBarriers(gallery, 'main')).toEqual([]);
      }
    }
  });
}
