import { findBarriers } from './accessibility.ts';
import { PAGES } from './pages.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test.use({ viewport: { width: 360, height: 800 } });

for (const [area, addresses] of Object.entries(PAGES))
  test(`everybody can use the pages about ${area}`, async ({ page }) => {
    await signIn(page, MARCO, '/about');
    for (const address of addresses) {
      await page.goto(address);
      await expect(page).toHaveTitle(/ – Orvel Pavo$/);
      await expect(
        page.locator('main :is(orvel-skeleton, orvel-spinner)').filter({ visible: true }),
      ).toHaveCount(0);
      expect.soft(await findBarriers(page), address).toEqual([]);
      const levels = await page
        .getByRole('heading')
        .evaluateAll((headings) => headings.map(({ tagName }) => +tagName[1]));
      expect
        .soft(
          levels.filter((level, index) => level > (levels[index - 1] ?? 0) + 1),
          `headings of ${address}`,
        )
        .toEqual([]);
    }
  });
