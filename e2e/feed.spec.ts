import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('who goes back to the feed finds the room and the place that they had left', async ({
  page,
  platform,
}) => {
  await signIn(page, MARCO, '/feed');
  const posts = page.locator('orvel-engagement-post');
  await expect(posts.first()).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
  await page.setViewportSize({ width: 375, height: 760 });
  expect(await findBarriers(page)).toEqual([]);

  await page.getByRole('button', { name: 'Kitchen' }).click();
  await expect(posts.first()).toContainText('Welcome Amara');
  while ((await posts.count()) < 16) await posts.last().scrollIntoViewIfNeeded();
  await posts.nth(15).getByRole('button', { name: 'See more' }).click();
  await expect(page).toHaveURL(/feed\/\d+\?roomId=22/);
  await page.goBack();
  await expect(posts.nth(15)).toBeInViewport();

  await posts.nth(15).getByRole('button', { name: 'See more' }).press('Enter');
  await expect(page).toHaveURL(/feed\/\d+\?roomId=22/);
  await platform.hold('/services/engagement/v1/eng/rooms/22/posts');
  await page.goBack();
  await expect(posts.nth(15)).toBeInViewport();
  await platform.release();
  await page.getByRole('button', { name: 'New post' }).click();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();

  // Whoever leaves at the top comes back there, and not where the drawer was closed.
  await page.getByRole('button', { name: 'Back to top' }).click();
  await expect.poll(() => page.locator('orvel-feed-room .area').evaluate((area) => area.scrollTop)).toBe(0);
  await posts.first().getByRole('button', { name: 'See more' }).press('Enter');
  await expect(page).toHaveURL(/feed\/\d+\?roomId=22/);
  await page.goBack();
  await expect(posts.first()).toBeInViewport();

  await page.getByRole('button', { name: 'Latest posts' }).click();
  await expect(posts.first()).toBeInViewport();
});

test('at 400 % the channels scroll away, and posts can be read', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 256 });
  await signIn(page, MARCO, '/feed');
  const title = page.getByRole('heading', { name: 'The terrace stays open until November' });
  await expect(title).toBeAttached();
  await page.getByRole('button', { name: 'Latest posts' }).hover();
  await page.mouse.wheel(0, 100);
  await page.mouse.wheel(0, 100);
  await expect(title).toBeInViewport({ ratio: 0.5 });
});

test('a post is deleted after a question, and the names behind its likes are at hand', async ({ page }) => {
  await signIn(page, 'daniel.ortega@casa-alameda.com', '/feed?roomId=22');
  const post = page.locator('orvel-engagement-post', { hasText: 'Welcome Amara' });
  await post.getByRole('button', { name: '63 Likes' }).hover();
  await page.getByRole('button', { name: 'See all' }).click();
  const names = page.getByRole('dialog', { name: 'Likes (63)' });
  await expect(names.getByRole('button', { name: 'Amara Okafor', exact: true })).toBeVisible();
  await names.getByRole('button', { name: 'Close' }).click();
  await expect(names).toHaveCount(0);

  await post.getByRole('button', { name: 'Actions' }).click();
  await expect(page.getByRole('menu')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('menu')).toHaveCount(0); // and that is all
  await post.getByRole('button', { name: 'Actions' }).click();
  await page.getByText('Delete').click();
  await page.getByRole('button', { name: 'Yes, delete' }).click();
  await expect(post).toHaveCount(0);
});

test('the frames of pictures stay empty that cannot be fetched', async ({ page, platform }) => {
  await platform.fail('/services/pictures/*', { status: 404 });
  await signIn(page, MARCO, '/feed');
  // Not the browser's sign for it.
  await expect(page.locator('orvel-post-media img').first()).toHaveAttribute('src', /^data:/);
});
