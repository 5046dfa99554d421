import { PHONES, expect, test, type Phone } from './phone.ts';
import { MARCO, signIn, signInAtProvider } from './sign-in.ts';

const ACTIVATION = 'PUT /services/operator-platform/user/default-operator';
const CASA_ALAMEDA = 101;
const BRASA = 102;
const MUELLE = 104;

test.use({ viewport: { width: 375, height: 800 } });

const tap = (phone: Phone, additionalData: object) =>
  phone.tell('notificationClick', { result: {}, notification: { additionalData } });

test('a tapped notification opens its screen, at its operator', async ({ page, phone, platform }) => {
  await signIn(page, MARCO, '/about');
  await page.getByRole('button', { name: 'More', exact: true }).click();
  await tap(phone, { operator_id: CASA_ALAMEDA, link_type: 3, resource_id: 5 });
  await expect(page).toHaveURL('/profile?reviewId=5');
  await expect(page.getByRole('button', { name: 'Log out' })).toBeHidden();
  expect(await platform.calls(`${ACTIVATION}/*`)).toEqual([]);
  await tap(phone, { operator_id: BRASA, type: 1 });
  await expect(page).toHaveURL('/shifts-and-absences?tab=assigned');
  expect(await platform.calls(`${ACTIVATION}/${BRASA}`)).toHaveLength(1);
  const profiles = `/services/operator-platform/operators/${BRASA}/users/*`;
  await expect.poll(() => platform.calls(profiles)).toHaveLength(1);
});

test('each chat message opens the chats, which cover no screen that comes after', async ({ page, phone }) => {
  await signIn(page, MARCO, '/about');
  const chats = page.getByRole('dialog', { name: 'Chat' });
  for (const message of ['first', 'second']) {
    await tap(phone, { link_type: 13, message });
    await expect(page).toHaveURL('/profile');
    await expect(chats).toBeVisible();
  }
  await tap(phone, { operator_id: CASA_ALAMEDA, link_type: 3, resource_id: 5 });
  await expect(page).toHaveURL('/profile?reviewId=5');
  await expect(page.getByRole('dialog', { name: 'Reviews' })).toBeVisible();
  await expect(chats).toBeHidden();
});

for (const { name, system } of PHONES)
  test.describe(`on ${name}`, () => {
    test.use({ system });

    test('a tapped notification opens its screen although its operator needs a new sign-in', async ({
      page,
      phone,
    }) => {
      await signInAtProvider(page, phone.browser.waitForEvent('page'));
      const signsIn = phone.browser.waitForEvent('page');
      await tap(phone, { operator_id: MUELLE, link_type: 3, resource_id: 5 });
      await signsIn;
      await expect(page).toHaveURL('/profile?reviewId=5');
    });

    test('notifications end with a sign-out, although the push service has never been set up', async ({
      page,
      phone,
      platform,
    }) => {
      await signIn(page, MARCO);
      await expect.poll(() => phone.getsNotifications).toBe(true);
      await phone.endApp();
      await platform.fail('/services/learning/v1/external-user-id');
      await page.goto('/');
      await page.getByRole('button', { name: 'More', exact: true }).click();
      const isLoadedAnew = page.waitForEvent('load');
      await page.getByRole('button', { name: 'Log out' }).click();
      await isLoadedAnew;
      await expect(page.getByRole('textbox', { name: 'Password' })).toBeVisible();
      await expect.poll(() => phone.getsNotifications).toBe(false);
    });
  });

test('time and attendance hears of the phone', async ({ page, phone, platform }) => {
  await signIn(page, MARCO, '/about');
  await phone.tell('pushSubscriptionChange', { current: { id: 'p1' } });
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
