import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test.beforeEach(({ page }) =>
  page.route('https://www.youtube.com/embed/**', (route) => route.fulfill({ body: 'The film' })),
);

test('a post is confirmed only at its end', async ({ page }) => {
  await page.setViewportSize({ width: 375, height: 760 });
  await signIn(page, MARCO, '/feed/138');
  const confirm = page.getByRole('button', { name: 'I’ve read this communication' });
  await expect(page.getByText('Read confirmation required')).toBeVisible();
  await expect(confirm).toBeDisabled();
  expect(await findBarriers(page)).toEqual([]);

  await page.getByRole('article').evaluate((text) => text.parentElement!.scrollIntoView(false));
  await confirm.click();
  await expect(confirm).toHaveCount(0);
  await expect(page.getByText('Read', { exact: true })).toBeAttached();
});

test('a comment mentions a colleague, whose name leads to the profile, and has a photo', async ({ page }) => {
  await signIn(page, MARCO, '/feed/138');
  const field = page.getByPlaceholder('Write a comment...');
  await field.pressSequentially('Thanks, @mei');
  await page.getByRole('option', { name: 'Mei Tanaka' }).click();
  const picking = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Take a photo' }).click();
  await (await picking).setFiles('platform/data/documents/latte-art.png');
  await expect(page.getByRole('img', { name: 'Attached image' })).toBeVisible();
  await field.press('Enter');

  const comment = page.locator('orvel-comment').first();
  await expect(comment).toContainText('Thanks, Mei Tanaka');
  await expect(comment.getByRole('button', { name: 'latte-art.png' })).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
  await comment.getByRole('link', { name: 'Mei Tanaka' }).press('Enter');
  await expect(page).toHaveURL(/profile\/1203$/);
});
