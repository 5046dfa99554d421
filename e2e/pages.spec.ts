import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

/** Pages that have nothing to do with each other are looked at side by side. */
const PAGES = {
  learning: [
    '/home',
    '/home/favourites',
    '/learning',
    '/learning/required',
    '/learning/explore',
    '/learning/knowledge-checks',
    '/learning/explore/508/Plating',
    '/training/training-session/801/Wine%20service',
    '/career/completed',
  ],
  library: [
    '/document-library',
    '/document-library/noticeboard',
    '/document-library/module-downloads',
    '/document-library/recipe-book',
    '/document-library/recipe-book/recipe-card/326',
    '/document-library/documents',
    '/external-links',
  ],
  people: [
    '/company/colleagues',
    '/company/questions',
    '/company/suggestions',
    '/company/questions/61',
    '/profile',
    '/profile/1203',
    '/search',
    '/feed',
    '/feed/138',
  ],
  work: [
    '/schedule',
    '/time-and-attendance',
    '/shifts-and-absences',
    '/shifts-and-absences?tab=assigned',
    '/leaderboards/teams',
    '/leaderboards/points',
    '/about',
  ],
};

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
