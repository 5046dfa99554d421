import { expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

test('a list loads until it fills its frame, then whenever its end comes into view, and stops at the last page', async ({
  page,
}) => {
  await page.goto(`${GALLERY_ORIGIN}/lists`);
  const list = page.locator('orvel-infinite-scroll');
  const requests = page.getByText('Pages asked for');
  const settled = async (count: number) => {
    await expect(requests).toHaveText(`Pages asked for: ${count}`);
    await expect(list).toHaveAttribute('aria-busy', 'false');
    // Once the browser has told what is in view, and the page has shown what follows from it, all has been asked for.
    await list.evaluate(async (element) => {
      await new Promise((resolve) => new IntersectionObserver(resolve).observe(element));
      for (let frames = 0; frames < 2; frames++) await new Promise(requestAnimationFrame);
    });
    await expect(requests).toHaveText(`Pages asked for: ${count}`);
  };
  await settled(3);
  for (const count of [4, 5, 6]) {
    await list.evaluate((element) => element.scrollTo(0, element.scrollHeight));
    await settled(count);
  }
  await requests.scrollIntoViewIfNeeded();
  await expect(list.getByText('Row 10')).toBeInViewport();
});
