import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

test('the side menu leads through the app and out of it by keyboard', async ({ page }) => {
  await signIn(page);
  await page.mouse.move(900, 300); // or the menu follows the pointer
  const learning = page.getByRole('button', { name: 'Learning' });
  await learning.press('Enter');
  await expect(learning).toHaveAttribute('aria-expanded', 'true');
  await expect(page.locator('orvel-tile-wrapper').first()).toBeVisible(); // an empty page takes no focus
  expect(await findBarriers(page)).toEqual([]);
  await page.keyboard.press('Tab');
  await page.keyboard.press('Escape');
  await expect(learning).toBeFocused();
  await expect(learning).toHaveAttribute('aria-expanded', 'false');
  await page.keyboard.press('Enter');
  await expect(learning).toHaveAttribute('aria-expanded', 'true');
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL('/learning/required');
  await expect(page.getByRole('heading', { name: 'Learning' })).toBeFocused();
  const recommended = page.getByRole('tab', { name: 'Recommended' });
  await recommended.press('Enter');
  await expect(page).toHaveTitle('Recommended – Orvel Pavo');
  await expect(recommended).toBeFocused();

  await page.getByRole('button', { name: 'Marco Bellini' }).press('Enter');
  await page.getByRole('navigation').getByRole('button', { name: 'Sign out' }).press('Enter');
  await expect(page).toHaveURL(/login/);
});

test('the side menu opens for the keyboard, but not when the user comes back to the window', async ({
  page,
}) => {
  await signIn(page);
  const learning = page.getByRole('button', { name: 'Learning' });
  await learning.click();
  await page.mouse.move(900, 300);
  const menu = page.locator('orvel-menu-desktop');
  const width = async () => (await menu.boundingBox())!.width;
  await expect.poll(width).toBe(72);
  await learning.dispatchEvent('focusin'); // what the browser does then
  await page.evaluate(() => new Promise(requestAnimationFrame)); // the menu would open by now
  await expect(menu).not.toHaveClass(/expanded/);
  await page.keyboard.press('Tab');
  await expect.poll(width).toBe(280);
});

test('the menus come even if the browser is never idle', async ({ page }) => {
  await page.addInitScript(() => (globalThis.requestIdleCallback = () => 0));
  await signIn(page, MARCO, '/about');
});

test.describe('on a phone', () => {
  test.use({ viewport: { width: 360, height: 740 } });

  test.beforeEach(async ({ page }) => {
    await signIn(page);
    await page.getByRole('button', { name: 'More', exact: true }).click();
  });

  test('the "more" panel leads through the app and out of it', async ({ page }) => {
    await page.getByRole('button', { name: 'Learning' }).click();
    await expect(page.locator('orvel-tile-wrapper').first()).toBeAttached();
    expect(await findBarriers(page)).toEqual([]);
    await page.getByRole('link', { name: 'Collections' }).click();
    await expect(page).toHaveURL('/learning/collections');
    await expect(page.getByRole('button', { name: 'Log out' })).toBeHidden();

    await page.getByRole('button', { name: 'More', exact: true }).click();
    await page.goBack();
    await expect(page.getByRole('button', { name: 'Log out' })).toBeHidden();
    await expect(page).toHaveURL('/learning/collections');

    await page.getByRole('button', { name: 'More', exact: true }).click();
    await page.getByRole('button', { name: 'Log out' }).click();
    await expect(page).toHaveURL(/login/);
  });

  test('the "more" panel hides the page also from those who have chosen colours of their own', async ({
    page,
  }) => {
    await page.emulateMedia({ forcedColors: 'active' });
    await expect(page.locator('orvel-menu-more')).not.toHaveCSS('background-color', 'rgba(0, 0, 0, 0)');
  });

  test('the "more" panel gives the page back when the window gets wide', async ({ page }) => {
    await page.setViewportSize({ width: 992, height: 740 });
    await page.getByRole('link', { name: 'Recommended' }).click();
    await expect(page).toHaveURL(/recommended/);
  });

  test('Escape closes the list of operators, then the "more" panel', async ({ page }) => {
    await page.getByRole('button', { name: 'Casa Alameda Hotels' }).click();
    await expect(page.getByRole('listbox')).toBeVisible();
    await page.keyboard.press('Escape');
    await expect(page.getByRole('listbox')).toHaveCount(0);
    const more = page.getByRole('button', { name: 'More', exact: true });
    await expect(more).toHaveAttribute('aria-expanded', 'true');
    await page.keyboard.press('Escape');
    await expect(page.getByRole('button', { name: 'Log out' })).toBeHidden();
    await expect(more).toBeFocused();
  });

  test('nothing covers the legal notice of another operator', async ({ page, platform }) => {
    await platform.answer('/services/time-and-attendance/v5/api/StaffInfo/UserData', {
      Id: 1202,
      LegalWarning: false,
    });
    await page.getByRole('button', { name: 'Casa Alameda Hotels' }).click();
    await page.getByRole('option', { name: 'Brasa Grill Houses' }).click();
    await page.getByText('I have read and accept').click();
    const reload = page.waitForEvent('load');
    await page.getByRole('button', { name: 'Accept Legal Notice' }).click();
    await reload;
  });
});
