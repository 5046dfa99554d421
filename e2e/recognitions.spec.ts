import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('a waiter thanks a colleague from the feed, and finds the thank-you there', async ({
  page,
  platform,
}) => {
  await signIn(page, MARCO, '/feed?roomId=-1');
  const recognitions = page.locator('orvel-recognition-post');
  await expect(recognitions).toHaveCount(10);
  expect(await findBarriers(page)).toEqual([]);

  await page.getByRole('button', { name: 'Give Recognition' }).click();
  const search = page.getByRole('dialog', { name: 'Search' });
  const mei = search.locator('orvel-company-user-list-item', { hasText: 'Mei Tanaka' });
  await mei.getByRole('button', { name: 'Actions' }).click();
  expect(await findBarriers(page)).toEqual([]);
  await page.getByRole('menuitem', { name: 'Recognise' }).click();
  await expect(search).toHaveCount(0);

  const drawer = page.getByRole('dialog', { name: 'Give Recognition' });
  await drawer.getByRole('button', { name: 'Teamwork' }).click();
  await drawer.getByRole('combobox', { name: 'Relationship' }).click();
  await page.getByRole('option', { name: 'Same level' }).click();
  await drawer.getByRole('textbox', { name: 'Message' }).fill('Your spritz sold out before the wine.');
  expect(await findBarriers(page)).toEqual([]);
  await platform.fail('/services/engagement/v1/eng/employees/1203/internal_recognitions', { status: 503 });
  await drawer.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('An error occurred when submitting your recognition')).toBeVisible();
  await platform.restore();
  await drawer.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('Thank you for recognising!')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(recognitions.first()).toContainText('Your spritz sold out before the wine.');
});

test('somebody who was thanked finds it among all of theirs, and answers', async ({ page }) => {
  await page.setViewportSize({ width: 375, height: 760 });
  await signIn(page, 'jonas.lindqvist@casa-alameda.com', '/profile');
  expect(await findBarriers(page)).toEqual([]);
  await page.getByRole('button', { name: 'See all' }).first().click();
  const list = page.getByRole('dialog', { name: 'Recognitions', exact: true });
  const rows = list.locator('orvel-recognition-row');
  await expect(rows).toHaveCount(10);
  await rows.last().scrollIntoViewIfNeeded();
  await expect(rows).toHaveCount(20);
  await list.getByRole('button', { name: 'Recognitions Detail: Teamwork' }).first().click();
  const details = page.getByRole('dialog', { name: 'Recognitions Detail' });
  await details.getByRole('textbox').fill('Any time. Coffee is on me!');
  await details.getByRole('button', { name: 'Send' }).click();
  await expect(details.getByText('Any time.')).toBeVisible();
  expect(await findBarriers(page, '[role=dialog]')).toEqual([]);
  await page.goBack();
  await expect(details).toHaveCount(0);
  await expect(rows.first()).toContainText('Replied');
  await page.goBack();
  await expect(list).toHaveCount(0);
  await expect(page).toHaveURL('/profile');
});
