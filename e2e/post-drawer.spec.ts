import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { signIn } from './sign-in.ts';

const DANIEL = 'daniel.ortega@casa-alameda.com';

test('a post with a cropped picture reaches its room, at the second try', async ({ page, platform }) => {
  await page.setViewportSize({ width: 375, height: 760 });
  await signIn(page, DANIEL, '/feed?roomId=22');
  await page.getByRole('button', { name: 'New post' }).click();
  const drawer = page.getByRole('dialog', { name: 'New post' });
  await drawer.getByRole('textbox', { name: 'Title' }).fill('Sunset menu');
  await drawer.getByRole('textbox', { name: 'What do you want to post?' }).fill('Taste it at 17:30!');
  await drawer.locator('input[type=file]').first().setInputFiles('platform/data/documents/latte-art.png');
  await page.getByRole('button', { name: 'Accept' }).click();
  await expect(drawer.getByRole('button', { name: 'Delete: latte-art.png' })).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  const send = drawer.getByRole('button', { name: 'Send' });
  await platform.drop('/services/engagement/v2/eng/rooms/22/posts');
  await send.click();
  await expect(page.getByText('Poor network connection detected')).toBeVisible();
  await expect(send).toBeFocused();
  await platform.restore();
  await send.click();
  const post = page.locator('orvel-engagement-post').first();
  await expect(post).toContainText('Taste it at 17:30!');
  await expect(post.locator('img[src*="/uploads/"]')).toBeVisible();
  await expect(drawer).toHaveCount(0);
});

test('emoji and GIFs are chosen by keyboard, clear of the header', async ({ page }) => {
  await signIn(page, DANIEL, '/feed?roomId=22');
  const post = page.locator('orvel-engagement-post').first();
  await post.getByRole('button', { name: 'comments' }).click();
  const button = post.getByRole('button', { name: 'Emoji' }).first();
  await button.evaluate((element) => element.scrollIntoView());
  await button.press('Enter');
  const panel = page.locator('orvel-picker-overlay > div');
  await panel.getByPlaceholder('Search').fill('no such emoji');
  await expect(panel.getByRole('button', { name: '👍' })).toHaveCount(0);
  await panel.getByPlaceholder('Search').fill('pizza');
  await panel.getByRole('button', { name: '🍕' }).press('Enter');
  expect(await findBarriers(page)).toEqual([]);
  const header = await page.locator('orvel-view-header').boundingBox();
  expect((await panel.boundingBox())!.y).toBeGreaterThan(header!.y + header!.height);

  await panel.getByRole('tab', { name: 'Gif' }).press('Enter');
  await panel.getByRole('button', { name: 'Coffee first' }).press('Enter');
  await expect(panel).toHaveCount(0);
  await expect(button).toBeFocused();
  await post.getByPlaceholder('Write a comment...').press('Enter');
  const comment = post.locator('orvel-comment').first();
  await expect(comment).toContainText('🍕');
  await expect(comment.locator('img[src$="/gifs/media/coffee"]')).toBeVisible();
});
