import { findBarriers } from './accessibility.ts';
import { SECURE_ORIGIN } from './origins.mjs';
import { expect, test } from './platform.ts';
import { LUCIA, signIn } from './sign-in.ts';

test('news play their videos and take comments, beside the text and on phones in a drawer', async ({
  page,
}) => {
  await page.route('https://www.youtube.com/embed/**', (route) => route.fulfill({ body: 'The film' }));
  await signIn(page, LUCIA, '/news');
  await expect(page.getByRole('heading', { name: 'News', level: 1 })).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  await page.getByText('Two new houses join the group').click();
  await expect(page.frameLocator('article iframe').getByText('The film')).toBeVisible();
  const field = page.getByPlaceholder('Write a comment...');
  await field.fill('See you there');
  await field.press('Enter');
  const comments = page.locator('orvel-news-comments li');
  await expect(comments).toHaveText([/See you there/, /Marco Bellini/, /Amara Okafor/]);
  expect(await findBarriers(page)).toEqual([]);

  await page.setViewportSize({ width: 375, height: 760 });
  await expect(comments).toHaveCount(0);
  await page.getByRole('button', { name: 'See all' }).click();
  await expect(comments).toHaveCount(3);
  expect(await findBarriers(page)).toEqual([]);
});

test('a text behind https plays its film, and frames no page of the app', async ({ page, platform }) => {
  await page.route('https://www.youtube.com/embed/**', (route) => route.fulfill({ body: 'The film' }));
  const frames = [`${SECURE_ORIGIN}/home`, 'https://www.youtube.com/embed/1'].map(
    (address) => `<iframe src="${address}"></iframe>`,
  );
  await platform.answer('/services/learning/v1/lxp/news/701', { id: 701, news_content: frames.join('') });
  await signIn(page, LUCIA, `${SECURE_ORIGIN}/news/701/terrace`);
  await expect(page.frameLocator('article iframe').getByText('The film')).toBeVisible();
});
