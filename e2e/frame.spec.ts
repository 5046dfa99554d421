import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { LUCIA, MARCO, expectSignedIn, signIn, submitPassword } from './sign-in.ts';

const ACCESS_CODE = '/services/learning/v1/lxp/access-code';
const PRODUCTS = '/services/learning/products';
const USER = '/services/learning/v1/lxp/learner-info';

test('a user whose operator has no product can only leave', async ({ page, platform }) => {
  await platform.fail(PRODUCTS);
  await page.goto('/login');
  await submitPassword(page, LUCIA);
  await expect(page.getByRole('heading', { name: 'Please try logging out' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Please try logging out' })).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  await platform.restore();
  await page.getByRole('button', { name: 'Sign out' }).click();
  await submitPassword(page, LUCIA);
  await expectSignedIn(page);
});

test('a phone stays covered until the page of a usable operator starts anew', async ({ page, platform }) => {
  await page.setViewportSize({ width: 375, height: 800 });
  await platform.fail(PRODUCTS);
  await page.goto('/login');
  await submitPassword(page, LUCIA);
  await page.getByRole('button', { name: 'Casa Alameda Hotels' }).click();
  await platform.restore();
  await platform.hold(ACCESS_CODE);
  const codes = (await platform.calls(ACCESS_CODE)).length;
  await page.getByRole('option', { name: 'Alameda Academy' }).click();
  await expect.poll(async () => (await platform.calls(ACCESS_CODE)).length).toBeGreaterThan(codes);
  await expect(page.getByRole('heading', { name: 'Applying operator configuration' })).toBeVisible();
  await platform.release();
  await expectSignedIn(page);
});

test('without a connection the user tries again or leaves', async ({ page, platform }) => {
  await signIn(page, MARCO, '/about');
  await platform.drop(USER);
  await page.reload();
  const dialog = page.getByRole('dialog', { name: 'Poor network connection' });
  await expect(dialog).toBeVisible();
  await page.mouse.click(5, 5);
  expect(await findBarriers(page)).toEqual([]);
  await platform.drop(USER, { held: true });
  await dialog.getByRole('button', { name: 'Try again' }).click();
  await expect(dialog).toBeHidden();
  await platform.release();
  await expect(dialog).toBeVisible();

  await platform.restore();
  await dialog.getByRole('button', { name: 'Log out' }).click();
  await expect(page).toHaveURL('/login');
});

test('the logo asks once, not the browser again, before typed text is lost', async ({ page }) => {
  await signIn(page, MARCO, '/company/suggestions');
  await page.getByRole('textbox', { name: 'Title' }).fill('Umbrellas');
  const browsersQuestions: string[] = [];
  page.on('dialog', (question) => {
    browsersQuestions.push(question.type());
    void question.accept();
  });
  await page.locator('orvel-menu-desktop a[href="/"]').click();
  await page.getByRole('button', { name: 'Exit' }).click();
  await expect(page).toHaveURL('/home');
  expect(browsersQuestions).toEqual([]);
});

for (const { place, width } of [
  { place: 'the footer', width: 1200 },
  { place: '"more"', width: 375 },
])
  test(`another operator is chosen in ${place}`, async ({ page, platform }) => {
    await page.setViewportSize({ width, height: 800 });
    await signIn(page, MARCO, '/about');
    if (width < 992) await page.getByRole('button', { name: 'More', exact: true }).click();
    await page.getByRole('button', { name: 'Casa Alameda Hotels' }).click();
    await platform.hold(PRODUCTS);
    await page.getByRole('option', { name: 'Brasa Grill Houses' }).click();
    await expect(page.getByRole('heading', { name: 'Applying operator configuration' })).toBeVisible();
    await page.goBack(); // leads nowhere: whatever is begun on the page would be lost with it
    await expect(page.getByRole('heading', { name: 'Applying operator configuration' })).toBeVisible();
    await platform.release();
    await expect(page.getByRole('heading', { name: 'Applying operator configuration' })).toBeHidden();
    await expectSignedIn(page);
    if (width < 992) await page.getByRole('button', { name: 'More', exact: true }).click();
    await expect(page.getByRole('button', { name: 'Brasa Grill Houses' })).toBeVisible();
    await page.goBack(); // not to the page on which the former operator was left
    await expect(page).toHaveURL('/home');
  });
