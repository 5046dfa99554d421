import type { Page } from '@playwright/test';
import { pretendPhone, tellApp } from './phone.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn, signInAtProvider } from './sign-in.ts';

const ACTIVATION = 'PUT /services/operator-platform/user/default-operator';
const CASA_ALAMEDA = 101;
const BRASA = 102;
const MUELLE = 104;

test.use({ viewport: { width: 375, height: 800 } });
test.beforeEach(({ page }) => pretendPhone(page));

const tap = (page: Page, additionalData: object) =>
  tellApp(page, 'notificationClick', { result: {}, notification: { additionalData } });

test('a tapped notification opens its screen, at its operator', async ({ page, platform }) => {
  await signIn(page, MARCO, '/about');
  await page.getByRole('button', { name: 'More', exact: true }).click();
  await tap(page, { operator_id: CASA_ALAMEDA, link_type: 3, resource_id: 5 });
  await expect(page).toHaveURL('/profile?reviewId=5');
  await expect(page.getByRole('button', { name: 'Log out' })).toBeHidden();
  expect(await platform.calls(`${ACTIVATION}/*`)).toEqual([]);
  await tap(page, { operator_id: BRASA, type: 1 });
  await expect(page).toHaveURL('/shifts-and-absences?tab=assigned');
  expect(await platform.calls(`${ACTIVATION}/${BRASA}`)).toHaveLength(1);
  const profiles = `/services/operator-platform/operators/${BRASA}/users/*`;
  await expect.poll(() => platform.calls(profiles)).toHaveLength(1);
});

test('each chat message opens the chats, which cover no screen that comes after', async ({ page }) => {
  await signIn(page, MARCO, '/about');
  const chats = page.getByRole('dialog', { name: 'Chat' });
  for (const message of ['first', 'second']) {
    await tap(page, { link_type: 13, message });
    await expect(page).toHaveURL('/profile');
    await expect(chats).toBeVisible();
  }
  await tap(page, { operator_id: CASA_ALAMEDA, link_type: 3, resource_id: 5 });
  await expect(page).toHaveURL('/profile?reviewId=5');
  await expect(page.getByRole('dialog', { name: 'Reviews' })).toBeVisible();
  await expect(chats).toBeHidden();
});

test('a tapped notification opens its screen although its operator needs a new sign-in', async ({ page }) => {
  await signInAtProvider(page);
  const comesBack = page.waitForURL('/auth/callback?*');
  await tap(page, { operator_id: MUELLE, link_type: 3, resource_id: 5 });
  await comesBack;
  await expect(page).toHaveURL('/profile?reviewId=5');
});

test('time and attendance hears of the phone', async ({ page, platform }) => {
  await signIn(page, MARCO, '/about');
  await tellApp(page, 'pushSubscriptionChange', { current: { id: 'p1' } });
  const registrations = () => platform.calls('/services/time-and-attendance/v5/api/Device/RegisterDevice');
  await expect.poll(registrations).toMatchObject([
    {
      body: {
        Model: 'Pixel 9',
        Platform: 'android',
        RegisterId: 'p1',
        VersionDevice: 36,
        VersionApp: '1.4.0',
      },
    },
  ]);
});
