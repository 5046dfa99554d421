import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

const SHIFT_READING = 'PUT /services/time-and-attendance/v5/api/ShiftStaff/ShiftReading';

for (const timezoneId of ['America/Los_Angeles', 'Pacific/Auckland']) {
  test.describe(timezoneId, () => {
    test.use({ timezoneId });

    test('requests that are saved unchanged keep their days', async ({ page }) => {
      await signIn(page, MARCO, '/shifts-and-absences?tab=requests');
      const requests = page.locator('orvel-requests ul');
      await expect(requests).toContainText('Working period');
      const before = (await requests.textContent())!;
      for (const name of [/Holidays.* Pending/, /Do not work later than/]) {
        await requests.getByRole('button', { name }).last().click();
        await page.getByRole('button', { name: 'Edit' }).click();
        await page.getByRole('button', { name: 'Save changes' }).press('Enter');
        await expect(page.getByRole('dialog')).toHaveCount(0);
      }
      await page.reload();
      await expect(requests).toHaveText(before);

      await page.getByRole('combobox', { name: 'My Holidays' }).click();
      await page.getByRole('option', { name: 'Per month' }).click();
      await expect(page.locator('orvel-month-progress-bar').first()).toHaveText('Apr');
    });
  });
}

test.describe('on a phone', () => {
  test.use({ viewport: { width: 360, height: 740 } });

  test('holidays are asked for by keyboard, and shifts that were read are confirmed', async ({
    page,
    platform,
  }) => {
    await page.emulateMedia({ reducedMotion: 'reduce' });
    await signIn(page, MARCO, '/shifts-and-absences');
    await expect(page.getByRole('heading', { name: 'Upcoming' })).toBeVisible();
    await expect(page.getByText('days left to take')).toBeVisible();
    expect(await findBarriers(page)).toEqual([]);

    await page.getByRole('tab', { name: 'Assigned' }).press('Enter');
    await expect(page.getByRole('heading', { name: 'Upcoming' })).toBeHidden();
    await expect(page.getByRole('button', { name: /Rooftop bar 18:00 - 23:30/ })).toBeVisible();
    await page.setViewportSize({ width: 360, height: 4000 }); // with all shifts in view, too many for the dialog
    expect(await findBarriers(page)).toEqual([]);
    await page.setViewportSize({ width: 360, height: 740 });
    await page.getByRole('tab', { name: 'Requests' }).press('Enter');
    const question = page.getByRole('dialog', { name: 'Shift confirmation notice' });
    await expect(question).toBeVisible();
    const isCut = (entry: Element) => entry.scrollHeight > entry.clientHeight;
    expect(await question.getByRole('listitem').last().evaluate(isCut)).toBe(false);
    expect(await findBarriers(page)).toEqual([]);
    await question.getByRole('button', { name: 'Confirm' }).press('Enter');
    await expect.poll(() => platform.calls(SHIFT_READING)).toHaveLength(1);

    await page.getByRole('button', { name: 'Actions' }).press('Enter');
    await expect(page.getByRole('button', { name: 'Shift Preferences' })).toBeFocused();
    expect(await findBarriers(page)).toEqual([]);
    await page.keyboard.press('Tab');
    await page.keyboard.press('Enter');
    const form = page.getByRole('dialog', { name: 'Add Holiday Preferences' });
    await expect(form).toBeVisible();
    expect(await findBarriers(page)).toEqual([]);
    await form.getByRole('combobox', { name: 'Date from' }).press('Enter');
    const calendar = page.getByRole('dialog', { name: 'Date from' });
    await expect(calendar).toBeVisible();
    await page.goBack();
    await expect(calendar).toBeHidden();
    await form.getByRole('button', { name: 'Cancel' }).press('Enter');
    await expect(page.getByRole('button', { name: 'Actions' })).toBeFocused();

    await page.keyboard.press('Enter');
    await expect(page.getByRole('button', { name: 'Shift Preferences' })).toBeVisible();
    await page.goBack();
    await expect(page.getByRole('button', { name: 'Shift Preferences' })).toBeHidden();
    await expect(page.getByRole('tab', { name: 'Requests' })).toHaveAttribute('aria-selected', 'true');

    await page.getByRole('button', { name: /Do not work later than/ }).press('Enter');
    await page.getByRole('button', { name: 'Delete' }).press('Enter');
    await page.getByRole('button', { name: 'Yes, delete' }).press('Enter');
    await expect(page.getByRole('heading', { name: 'Shifts & Absences' })).toBeFocused();
  });
});
