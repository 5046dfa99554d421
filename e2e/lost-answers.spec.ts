import type { Locator, Page } from '@playwright/test';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

const ENGAGEMENT = '/services/engagement/v1/eng';
const TIME_AND_ATTENDANCE = '/services/time-and-attendance/v5/api';

/** What people send, and could send twice when they hear nothing of it. */
interface Sent {
  what: string;
  address: string;
  /** The call that stores it, and the one that tells whether it is stored. */
  call: string;
  lookUp: string;
  write?: (page: Page) => Promise<void>;
  send: (page: Page) => Promise<void>;
  failure?: string;
  success: string;
  /** All equal records on the page. */
  records: (page: Page) => Locator;
}

const SENT: Sent[] = [
  {
    what: 'a clock-in',
    address: '/time-and-attendance',
    call: `POST ${TIME_AND_ATTENDANCE}/TimeAttendance/ClockIn`,
    lookUp: `${TIME_AND_ATTENDANCE}/TimeAttendance/EmployeeStatusWithoutUnit`,
    write: async (page) => {
      await page.getByRole('button', { name: 'Remote Clock In' }).click();
      for (const choice of ['Home', 'Host']) await page.getByRole('radio', { name: choice }).press('Space');
      await page.getByRole('button', { name: 'Start', exact: true }).press('Enter');
      for (const answer of ['Happy', 'No'])
        await page.getByRole('radio', { name: answer, exact: true }).press('Space');
    },
    send: (page) => page.getByRole('button', { name: 'Send' }).click(),
    success: 'Welcome! Entry:',
    records: (page) => page.getByRole('button', { name: 'Start Break' }),
  },
  {
    what: 'a recognition',
    address: '/profile/1203',
    call: `POST ${ENGAGEMENT}/employees/1203/internal_recognitions`,
    lookUp: `${ENGAGEMENT}/employees/1202/recognitions/sent`,
    write: async (page) => {
      await page.getByRole('button', { name: 'Recognise' }).click();
      await page.getByRole('dialog').getByRole('button', { name: 'Teamwork' }).click();
      await page.getByRole('combobox', { name: 'Relationship' }).click();
      await page.getByRole('option', { name: 'Same level' }).click();
      await page.getByRole('textbox', { name: 'Message' }).fill('Your spritz sold out before the wine.');
    },
    send: (page) => page.getByRole('button', { name: 'Send' }).click(),
    failure: 'An error occurred when submitting your recognition',
    success: 'Thank you for recognising!',
    records: (page) => page.locator('orvel-recognition-row', { hasText: 'Your spritz sold out' }),
  },
];

for (const { what, address, call, lookUp, write, send, failure, success, records } of SENT) {
  test.describe(what, () => {
    const isMissing = (page: Page) =>
      expect(page.getByText(failure ?? 'An error has occurred').first()).toBeVisible();

    test('is found when only its answer got lost, and not sent twice', async ({ page, platform }) => {
      await signIn(page, MARCO, address);
      await write?.(page);
      await platform.lose(call, { times: 1 });
      await platform.fail(lookUp);
      await send(page);
      await isMissing(page);
      await platform.restore();
      await send(page);
      await expect(page.getByText(success)).toBeVisible();
      await expect(records(page)).toHaveCount(1);
      expect(await platform.calls(call)).toHaveLength(1);
    });

    test('is sent again when it has never arrived', async ({ page, platform }) => {
      await signIn(page, MARCO, address);
      await write?.(page);
      await platform.drop(call, { times: 1 });
      await send(page);
      await isMissing(page);
      await send(page);
      await expect(page.getByText(success)).toBeVisible();
      await expect(records(page)).toHaveCount(1);
    });
  });
}
