import { findBarriers } from './accessibility.ts';
import { GALLERY_ORIGIN } from './origins.mjs';
import { expect, test } from './platform.ts';
import { signIn } from './sign-in.ts';

test('on a phone no way out of a drawer loses what was typed', async ({ page }) => {
  await page.setViewportSize({ width: 375, height: 760 });
  await signIn(page, 'daniel.ortega@casa-alameda.com', '/feed?roomId=22');
  await page.getByRole('button', { name: 'New post' }).click();
  const drawer = page.getByRole('dialog', { name: 'New post' });
  const title = drawer.getByRole('textbox', { name: 'Title' });
  await title.fill('Sunset menu');
  const question = page.getByRole('dialog', { name: 'You will lose your progress' });
  const stepBack = async () => {
    await page.goBack();
    await expect(page).toHaveURL('/feed?roomId=22');
  };
  for (const leave of [
    () => drawer.getByRole('button', { name: 'Close' }).click(),
    () => drawer.getByRole('button', { name: 'Cancel' }).click(),
    stepBack,
  ]) {
    await leave();
    expect(await findBarriers(page)).toEqual([]);
    await question.getByRole('button', { name: 'Cancel, keep editing' }).press('Enter');
    await expect(title).toHaveValue('Sunset menu');
  }
  const browsersQuestion = page.waitForEvent('dialog');
  void page.reload().catch(() => undefined); // stays undone
  await (await browsersQuestion).dismiss();
  await expect(title).toHaveValue('Sunset menu');
  await stepBack();
  await question.getByRole('button', { name: 'Exit' }).click();
  await expect(drawer).toHaveCount(0);
  await expect(page).toHaveURL('/feed?roomId=22');
});

test.describe('in the gallery', () => {
  test.beforeEach(({ page }) => page.goto(`${GALLERY_ORIGIN}/drawers`));

  test('a drawer keeps the keyboard until it is closed, then gives it back', async ({ page }) => {
    const opener = page.getByRole('button', { name: 'With a form' });
    await opener.press('Enter');
    const drawer = page.getByRole('dialog', { name: 'Ask for leave' });
    const close = drawer.getByRole('button', { name: 'Close' });
    await expect(drawer.locator(':focus')).toHaveCount(1);
    await expect(close).not.toBeFocused();
    expect(await findBarriers(page)).toEqual([]);
    await opener.focus();
    await expect(opener).not.toBeFocused();
    await expect(drawer.locator('[tabindex="0"]:focus')).toHaveCount(0); // the first focus is over
    await page.keyboard.press('Tab');
    await expect(close).toBeFocused();
    await page.keyboard.press('Shift+Tab');
    await expect(drawer.getByRole('button', { name: 'Send' })).toBeFocused();
    await page.keyboard.press('Tab');
    await close.press('Enter');
    await expect(drawer).toHaveCount(0);
    await expect(opener).toBeFocused();
  });

  test('a long drawer scrolls below its own header and closes by a click beside it', async ({ page }) => {
    await page.getByRole('button', { name: 'With a header of its own' }).click();
    const drawer = page.getByRole('dialog', { name: 'The 14 allergens' });
    expect(await findBarriers(page)).toEqual([]);
    await drawer.getByText('Every guest').last().scrollIntoViewIfNeeded();
    await expect(drawer.getByRole('heading')).toBeInViewport();
    await page.mouse.click(5, 5);
    await expect(drawer).toHaveCount(0);
  });

  for (const { width, covers } of [
    { width: 991, covers: 991 },
    { width: 992, covers: 930 },
  ]) {
    test(`a large drawer covers ${covers} px of ${width}`, async ({ page }) => {
      await page.setViewportSize({ width, height: 900 });
      await page.getByRole('button', { name: 'Large' }).click();
      await expect.poll(async () => (await page.getByRole('dialog').boundingBox())!.width).toBe(covers);
    });
  }
});
