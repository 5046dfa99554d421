import { join } from 'node:path';
import { findBarriers } from './accessibility.ts';
import { expect, test } from './phone.ts';
import { MARCO, signIn } from './sign-in.ts';

const PICTURE = join(import.meta.dirname, '../src/root/apple-touch-icon.png');

test('a suggestion outlives the way back, and is sent with its picture', async ({ page, platform }) => {
  await signIn(page, MARCO, '/company/questions');
  await page.getByRole('button', { name: 'Company' }).press('Enter');
  await page.getByRole('link', { name: 'Suggestions Box' }).press('Enter');
  await page.getByRole('textbox', { name: 'Title' }).fill('Fans');
  await page.getByRole('textbox', { name: 'Suggestion' }).fill('It is hot.');
  for (const [field, choice] of [
    ['Category', 'Workplace'],
    ['Subcategory', 'Kitchen'],
  ]) {
    await page.getByRole('combobox', { name: field, exact: true }).press('Enter');
    await page.getByRole('option', { name: choice }).click();
  }
  await page.locator('input[type=file]').setInputFiles(PICTURE);
  expect(await findBarriers(page)).toEqual([]);

  for (let attempt = 0; attempt < 2; attempt++) {
    await page.goBack();
    await page.getByRole('button', { name: 'Cancel, keep editing' }).press('Enter');
    await expect(page).toHaveURL('/company/suggestions');
  }
  await page.getByRole('button', { name: 'Send' }).click();
  await page.getByRole('dialog', { name: 'Thank you!' }).getByRole('button', { name: 'Ok' }).click();
  const [{ body }] = await platform.calls('POST /services/engagement/v1/eng/suggestions');
  expect(body).toMatchObject({ suggestion_category_id: '11', title: 'Fans', content: 'It is hot.' });
  expect(body).toHaveProperty('image');

  await page.goBack();
  await expect(page).toHaveURL('/company/questions');
});

test('somebody new finds out who is who, and keeps the list beside a profile', async ({ page }) => {
  await signIn(page, MARCO, '/company');
  const colleague = (name: string) => page.getByRole('button', { name, exact: true });
  await expect(colleague('Lucía Ferrer')).toBeVisible();
  await page.getByRole('button', { name: 'Rooftop bar' }).press('Enter');
  await colleague('Mei Tanaka').waitFor();
  expect(await findBarriers(page)).toEqual([]);
  const [profile] = await Promise.all([
    page.waitForEvent('popup'),
    colleague('Mei Tanaka').click({ modifiers: ['Control'] }),
  ]);
  await expect(profile).toHaveURL('/profile/1203');
  await profile.locator('orvel-profile-info').getByRole('button', { name: 'Chat' }).click({ trial: true });

  await page.getByRole('combobox').press('ArrowDown');
  await page.keyboard.press('ArrowDown');
  await page.keyboard.press('Enter');
  await page.getByRole('searchbox', { name: 'Search' }).fill('bakery');
  await expect(page.getByRole('button', { name: 'Bread & Butter <Bakery> 12 members' })).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
});

test('a phone’s own way back never leads to a page that was left by the arrow', async ({ page, phone }) => {
  await page.setViewportSize({ width: 375, height: 800 });
  await signIn(page, MARCO, '/company');
  await page.getByRole('button', { name: 'Lucía Ferrer', exact: true }).click();
  await expect(page).toHaveURL(/profile/);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL('/company');
  await phone.goBack();
  await expect(page).toHaveURL('/home');
});
