import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { Page, expect, test } from '@playwright/test';
import type { AxeResults } from 'axe-core';
import { GALLERY_ORIGIN } from './origins.mjs';

const axe = readFileSync(createRequire(import.meta.url).resolve('axe-core/axe.min.js'), 'utf8');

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

      await page.evaluate(axe);
      expect(await findFaults(page, 'body')).toEqual([]);
      await page.getByRole('button', { name: 'Book now' }).click();
      await expect(page.getByRole('dialog')).toBeFocused();
      expect(await findFaults(page, '[role=dialog]')).toEqual([]);
    });
  }
}

async function findFaults(page: Page, part: string): Promise<unknown[]> {
  const run = `axe.run('${part}', { resultTypes: ['violations'] })`;
  const { violations } = await page.evaluate<AxeResults>(run);
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) => nodes.map(({ target, failureSummary }) => ({ id, target, failureSummary })));
}
