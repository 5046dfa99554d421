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
      // Browsers show it to whoever points at an element: no input of a component that takes the key of a text.
      const hints = await page
        .locator('[title]')
        .evaluateAll((elements) => elements.map((element) => element.getAttribute('title')!));
      expect
        .soft(
          hints.filter((hint) => /^[a-z-]+(\.[a-z-]+)+$/.test(hint)),
          `hints of ${address}`,
        )
        .toEqual([]);
    }
  });

for (const { address, call } of [
  { address: '/feed/138', call: '/services/engagement/v1/eng/posts/138' },
  { address: '/learning', call: '/services/learning/v1/lxp/explore' },
  { address: '/career/workbooks/338/Closing', call: '/services/learning/v1/lxp/workbooks/338' },
])
  test(`${address} has a title also without its content, which takes the focus when it comes`, async ({
    page,
    platform,
  }) => {
    await platform.fail(call, { times: 1 });
    await signIn(page, MARCO, address);
    const title = page.getByRole('heading', { level: 1 });
    const tryAgain = page.getByRole('button', { name: 'Try again' });
    await tryAgain.waitFor();
    await expect(title).toBeVisible();
    await tryAgain.press('Enter');
    await expect(tryAgain).toHaveCount(0);
    await expect(title).toBeFocused();
  });
