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
    await page.waitForTimeout(500); // another request would be sent by now
    await expect(requests).toHaveText(`Pages asked for: ${count}`);
  };
  await settled(3);
  for (const count of [4, 5, 6]) {
    await list.evaluate((element) => element.scrollTo(0, element.scrollHeight));
    await settled(count);
  }
  await expect(list.getByText('Row 10')).toBeInViewport();
});
