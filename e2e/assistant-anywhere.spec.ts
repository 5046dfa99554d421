import { GALLERY_ORIGIN } from './origins.mjs';
import { expect, test } from './platform.ts';
import { signInAtProvider } from './sign-in.ts';

test('what a page shows beside an analysis keeps the look of the page', async ({ page }) => {
  await page.goto(`${GALLERY_ORIGIN}/foreign-page`);
  await expect(page.getByRole('button', { name: 'Smart Analysis' })).toBeVisible();
  const looks = await page.locator('main p').evaluateAll((paragraphs) =>
    paragraphs.map((paragraph) => {
      const { color, font, letterSpacing, textAlign } = getComputedStyle(paragraph);
      return [color, font, letterSpacing, textAlign].join();
    }),
  );
  expect(looks).toHaveLength(3);
  expect(new Set(looks).size).toBe(1);
});

test('the assistant is there although all of its code got lost once, or a page came in its place', async ({
  page,
}) => {
  const asked = new Set<string>();
  await page.route('**/assistant/chunk-*.js', (route) => {
    const address = route.request().url();
    if (asked.has(address)) return route.continue();
    asked.add(address);
    return asked.size % 2
      ? route.abort()
      : route.fulfill({ contentType: 'text/html', body: '<!doctype html>' });
  });
  await signInAtProvider(page);
  await page.getByRole('button', { name: 'Oskel Assistant' }).press('Enter');
  await expect(page.getByRole('textbox', { name: 'Type a message' })).toBeVisible();
});
