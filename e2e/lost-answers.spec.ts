import type { Locator, Page } from '@playwright/test';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

const JONAS = 'jonas.lindqvist@casa-alameda.com'; // is clocked in
const ENGAGEMENT = '/services/engagement';
const LEARNING = '/services/learning';
const TIME_AND_ATTENDANCE = '/services/time-and-attendance/v5/api';

/** What people send, and could send twice when they hear nothing of it. */
interface Sent {
  what: string;
  who?: string;
  address: string;
  /** Stores it. */
  call: string;
  write?: (page: Page) => Promise<void>;
  send: (page: Page) => Promise<void>;
  failure?: string;
  success: string;
  /** All equal records, where the page shows them. */
  records?: (page: Page) => Locator;
}

/** The first day that the calendar of a field offers. */
async function pickDay(page: Page, field: string) {
  await page.getByRole('combobox', { name: field }).click();
  await page.locator('[role=option]:not([aria-disabled])').first().click();
}

/** Opens the form for a new request. */
async function ask(page: Page, kind: string) {
  await page.getByRole('button', { name: 'Actions' }).click();
  await page.getByRole('button', { name: kind }).click();
}

const SENT: Sent[] = [
  {
    what: 'a clock-in',
    address: '/time-and-attendance',
    call: `POST ${TIME_AND_ATTENDANCE}/TimeAttendance/ClockIn`,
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
    what: 'a clock-out',
    who: JONAS,
    address: '/time-and-attendance',
    call: `POST ${TIME_AND_ATTENDANCE}/TimeAttendance/ClockOut`,
    write: async (page) => {
      await page.getByRole('button', { name: 'Remote Clock Out' }).click();
      await page.getByRole('button', { name: 'Yes, clock out' }).click();
      await page.getByRole('radio', { name: 'Happy', exact: true }).press('Space');
    },
    send: (page) => page.getByRole('button', { name: 'Send' }).click(),
    success: 'Thank you! Clocked out',
    records: (page) => page.getByRole('button', { name: 'Remote Clock In' }),
  },
  {
    what: 'the start of a break',
    who: JONAS,
    address: '/time-and-attendance',
    call: `POST ${TIME_AND_ATTENDANCE}/TimeAttendance/BreakIn`,
    write: async (page) => {
      await page.getByRole('button', { name: 'Start Break' }).click();
      await page.getByRole('radio', { name: 'Meal' }).press('Space');
    },
    send: (page) => page.getByRole('button', { name: 'Start', exact: true }).click(),
    success: 'You are currently on break',
    records: (page) => page.getByRole('button', { name: 'End Break' }),
  },
  {
    what: 'a change of workstation',
    who: JONAS,
    address: '/time-and-attendance',
    call: `POST ${TIME_AND_ATTENDANCE}/TimeAttendance/SwitchJob`,
    write: async (page) => {
      await page.getByRole('button', { name: 'Change Workstation' }).click();
      await page.getByRole('radio', { name: 'Host' }).press('Space');
    },
    send: (page) => page.getByRole('button', { name: 'Start', exact: true }).click(),
    success: 'Workstation changed successfully',
  },
  {
    what: 'a request for holidays',
    who: JONAS,
    address: '/shifts-and-absences?tab=requests',
    call: `POST ${TIME_AND_ATTENDANCE}/HolidaysStaff/NewPreference`,
    write: async (page) => {
      await ask(page, 'Holiday Preferences');
      for (const field of ['From', 'To']) await pickDay(page, field);
    },
    send: (page) => page.getByRole('button', { name: 'Request', exact: true }).click(),
    failure: 'Holiday request invalid',
    success: 'Request successfully submitted',
    records: (page) => page.getByRole('button', { name: /1 day .*Pending/ }),
  },
  {
    what: 'a request for a shift',
    address: '/shifts-and-absences?tab=requests',
    call: `POST ${TIME_AND_ATTENDANCE}/ShiftStaff/NewShiftRequest`,
    write: async (page) => {
      await ask(page, 'Shift Preferences');
      await pickDay(page, 'Date');
      await page.getByRole('combobox', { name: 'Type' }).click();
      await page.getByRole('option', { name: 'Do not work before' }).click();
      await page.getByLabel('From').fill('11:30');
      await page.getByRole('textbox', { name: 'Reason' }).fill('The first train is late');
    },
    send: (page) => page.getByRole('button', { name: 'Request', exact: true }).click(),
    failure: 'Request unsuccessful',
    success: 'Shift request sent',
    records: (page) => page.getByRole('button', { name: '11:30' }),
  },
  {
    what: 'the answer to a shift proposal',
    address: '/shifts-and-absences?tab=shift-finder',
    call: `PUT ${TIME_AND_ATTENDANCE}/ShiftProposalEmployee/ModifyStaffProposal`,
    write: (page) => page.getByRole('button', { name: 'Rooftop bar' }).first().click(),
    send: (page) => page.getByRole('button', { name: 'Accept' }).click(),
    success: 'The Shift Proposal has been accepted',
    records: (page) => page.locator('orvel-shift-finder').getByRole('heading', { name: 'Pending 1' }),
  },
  {
    what: 'a recognition',
    address: '/profile/1203',
    call: `POST ${ENGAGEMENT}/v1/eng/employees/1203/internal_recognitions`,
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
  {
    what: 'a post',
    address: '/feed?roomId=22',
    call: `POST ${ENGAGEMENT}/v2/eng/rooms/22/posts`,
    write: async (page) => {
      const formerPosts = page.waitForResponse('**/rooms/22/posts*');
      await page.getByRole('button', { name: 'New post' }).click();
      await formerPosts;
      await page.getByRole('textbox', { name: 'Title' }).fill('Staff meals');
      await page.getByRole('textbox', { name: 'What do you want to post?' }).fill('Figs on Friday');
    },
    send: (page) => page.getByRole('button', { name: 'Send' }).click(),
    success: 'Figs on Friday',
    records: (page) => page.locator('orvel-engagement-post', { hasText: 'Figs on Friday' }),
  },
  {
    what: 'a comment',
    address: '/feed/138',
    call: `POST ${ENGAGEMENT}/v1/eng/posts/138/comments`,
    write: async (page) => {
      await expect(page.locator('orvel-comment')).toHaveCount(4);
      await page.getByPlaceholder('Write a comment...').fill('Figs & bread  for me');
    },
    send: (page) => page.getByPlaceholder('Write a comment...').press('Enter'),
    success: 'Message posted successfully',
    records: (page) => page.locator('orvel-comment', { hasText: 'Figs & bread for me' }),
  },
  {
    what: 'a reply among many',
    address: '/feed/139',
    call: `POST ${ENGAGEMENT}/v1/eng/posts/139/comments`,
    write: async (page) => {
      await page.getByRole('button', { name: 'Reply (12 replies)' }).click();
      await page.getByRole('button', { name: 'View 12 replies' }).click();
      const replies = page.locator('.thread');
      await replies.getByRole('button', { name: 'Show more comments' }).click();
      await expect(replies.locator('orvel-comment')).toHaveCount(12);
      await page.getByPlaceholder('Write a reply...').fill('Thank you all');
    },
    send: (page) => page.getByPlaceholder('Write a reply...').press('Enter'),
    success: 'Message posted successfully',
    records: (page) => page.locator('orvel-comment', { hasText: 'Thank you all' }),
  },
  {
    what: 'an objective of a goal',
    address: '/career/goals/383',
    call: `POST ${LEARNING}/v1/lxp/goals/383/categories`,
    write: async (page) => {
      await page.getByRole('button', { name: 'Add objective' }).click();
      await page.getByRole('textbox', { name: 'Name of objective' }).fill('Speak slowly');
      await page.getByRole('textbox', { name: 'Description' }).fill('And smile');
      await page.getByRole('spinbutton', { name: 'Weighting' }).fill('10');
    },
    send: (page) => page.getByRole('button', { name: 'Create' }).press('Enter'),
    failure: 'The objective could not be added',
    success: '0 tasks Speak slowly',
    records: (page) => page.getByRole('heading', { name: 'Speak slowly' }),
  },
  {
    what: 'a comment on news',
    address: '/news/701',
    call: `POST ${LEARNING}/v1/lxp/news/701/comments`,
    write: async (page) => {
      await expect(page.locator('orvel-news-comments li')).toHaveCount(2);
      await page.getByPlaceholder('Write a comment...').fill('See you there');
    },
    send: (page) => page.getByPlaceholder('Write a comment...').press('Enter'),
    success: 'Comment added',
    records: (page) => page.locator('orvel-news-comments li', { hasText: 'See you there' }),
  },
];

for (const { what, who = MARCO, address, call, write, send, failure, success, records } of SENT)
  test(`${what} is sent again when it got lost, and found when only its answer did`, async ({
    page,
    platform,
  }) => {
    await signIn(page, who, address);
    await write?.(page);
    await platform.drop(call);
    await send(page);
    await expect(page.getByText(failure ?? 'Poor network connection').first()).toBeVisible();
    await platform.restore();
    await platform.lose(call);
    await send(page);
    await expect(page.getByText(success)).toBeVisible();
    if (records) await expect(records(page)).toHaveCount(1);
  });
