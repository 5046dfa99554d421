import { findBarriers } from './accessibility.ts';
import { expect, test } from './phone.ts';
import { MARCO, signIn } from './sign-in.ts';

test('an invitation is declined with a reason, and is gone', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 800 });
  await page.route('https://www.google.com/maps?*', (route) =>
    route.fulfill({ contentType: 'text/html', body: `<h1>Map of ${route.request().url()}</h1>` }),
  );
  await signIn(page, MARCO, '/schedule/training-session-booking/333/First%20aid%20refresher');
  await expect(page.getByTitle('Map Location').contentFrame().getByText('46024')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  const calendarFile = page.waitForEvent('download');
  await page.getByRole('button', { name: 'Add to calendar' }).click();
  expect((await calendarFile).suggestedFilename()).toBe('First aid refresher.ics');

  await page.getByRole('button', { name: 'Decline' }).click();
  const dialog = page.getByRole('dialog', { name: 'Reason for not attending' });
  await dialog.getByRole('combobox').selectOption('Other');
  await dialog.getByRole('textbox').fill('My sister marries');
  expect(await findBarriers(page, '[role=dialog]')).toEqual([]);
  await dialog.getByRole('button', { name: 'Cancel booking' }).click();
  await expect(page).toHaveURL('/home');
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'First aid refresher' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'Decline' })).toHaveCount(0);
});

test('on a phone a session goes into its calendar', async ({ page, phone }) => {
  await signIn(page, MARCO, '/training/training-session/801/Wine%20service');
  await page.getByRole('button', { name: 'Add to calendar' }).click();
  const opened = { method: 'open', filePath: 'file:///library/saved', contentType: 'text/calendar' };
  await expect.poll(() => phone.calls).toContainEqual(expect.objectContaining(opened));
});

test('the proof of outside training is handed in, and its certificate opens once', async ({
  context,
  page,
  platform,
}) => {
  await signIn(page, MARCO, '/learning/external-training');
  await page.getByRole('heading', { name: 'Sommelier, level one' }).click();
  await expect(page.getByRole('button', { name: 'On waitlist' })).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  await page.getByRole('button', { name: 'Rules of the exam.pdf' }).click();
  // Some browsers show the file in its window, others store it.
  await expect.poll(() => platform.calls('/services/documents/dessert-wines.pdf')).toHaveLength(1);
  expect(context.pages()).toHaveLength(2);

  const notes = { name: 'Second evening.png', mimeType: 'image/png', buffer: Buffer.from('Notes') };
  await page.locator('input[type=file]').setInputFiles(notes);
  await page.getByRole('button', { name: 'Submit' }).click();
  await expect(page).toHaveURL('/learning/external-training');
  await page.getByRole('link', { name: 'Sommelier, level one' }).click();
  await expect(page.getByRole('link', { name: 'Download: Second evening.png' })).toBeVisible();
});
