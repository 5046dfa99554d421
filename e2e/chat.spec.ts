import type { Page } from '@playwright/test';
import { findBarriers } from './accessibility.ts';
import { SITE_ORIGIN } from './origins.mjs';
import { expect, test } from './phone.ts';
import { MARCO, expectSignedIn, signIn, submitPassword } from './sign-in.ts';

const DANIEL = 'daniel.ortega@casa-alameda.com';
const JONAS = 'jonas.lindqvist@casa-alameda.com';
const BY_JONAS = { by: 1205, chat: 1202 } as const;

const chatButton = (page: Page) => page.getByRole('button', { name: /^Chat( \d+ unread)?$/ });
const messages = (page: Page) => page.getByRole('log').getByRole('listitem');

async function openChat(page: Page, name: string | RegExp) {
  await chatButton(page).click();
  await page.getByRole('dialog').getByRole('button', { name }).press('Enter');
  return page.getByRole('textbox', { name: 'Write a message' });
}

async function openChatFromProfile(page: Page, id: number, name: string) {
  await page.goto(`/profile/${id}`);
  await page.getByRole('heading', { name }).first().waitFor();
  await page.locator('orvel-profile-info').getByRole('button', { name: 'Chat' }).click();
  return page.getByRole('textbox', { name: 'Write a message' });
}

/** A browser of their own, in the same world. */
async function openAs(email: string, page: Page): Promise<Page> {
  const context = await page.context().browser()!.newContext();
  await context.addCookies(await page.context().cookies());
  const other = await context.newPage();
  await signIn(other, email);
  return other;
}

test('two people write to each other', async ({ page }) => {
  await signIn(page, MARCO);
  const other = await openAs(JONAS, page);

  await expect(chatButton(page)).toHaveAccessibleName('Chat 2 unread');
  const field = await openChat(page, /^Jonas Lindqvist/);
  await expect(messages(page).last()).toContainText('Rota <new>: www.rota.example');
  expect(await findBarriers(page, 'orvel-chats')).toEqual([]);
  const news = page.locator('orvel-chat-news');
  await expect(news).toBeEmpty();
  await field.fill('I can take it');
  await field.press('Enter');
  await expect(field).toHaveValue('');

  const otherField = await openChat(other, /^Marco Bellini Online I can take it/);
  await expect(page.getByRole('img', { name: 'Read by everyone' }).last()).toBeVisible();
  // It is there for some seconds only.
  const typing = page.getByText('Jonas Lindqvist is typing').waitFor({ state: 'attached' });
  await otherField.pressSequentially('Thank you');
  await typing;
  await otherField.press('Enter');
  await expect(news).toHaveText('Jonas Lindqvist: Thank you');
  await expect(messages(page).last()).toContainText('Thank you');
  await expect(page.getByText('is typing')).toHaveCount(0);

  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  await otherField.fill('Until eight');
  await otherField.press('Enter');
  await expect(messages(page).last()).toContainText('Until eight');
  await page.reload();
  await expect(chatButton(page)).toHaveAccessibleName('Chat 2 unread');
  await other.context().close();
});

test('a message waits for another try through a dead spot and a reload, and arrives once', async ({
  page,
  platform,
}) => {
  await signIn(page, MARCO);
  const field = await openChat(page, /^Jonas Lindqvist/);
  await platform.fail('/services/chat/connect');
  await platform.drop('POST /services/chat/channels/messaging/*');
  await platform.dropChatConnections();
  await field.fill('On my way');
  await field.press('Enter');
  await expect(page.getByText('Not sent')).toBeVisible();
  await field.fill('Half a sentence');
  await platform.restore();
  await page.reload();
  await openChat(page, /^Jonas Lindqvist/);
  await expect(field).toHaveValue('Half a sentence');
  await expect(messages(page).last()).toContainText(/On my way.*Not sent/);
  expect(await findBarriers(page, 'orvel-chats')).toEqual([]);
  await platform.lose('POST /services/chat/channels/messaging/*');
  await page.getByRole('button', { name: 'Try again' }).click();
  await expect(page.getByText('Not sent')).toHaveCount(0);
  await platform.restore();
  await page.reload();
  await openChat(page, /^Jonas Lindqvist/);
  await expect(messages(page).filter({ hasText: 'On my way' })).toHaveCount(1);
});

test('an unsent message comes back when its chat was deleted while the app was closed', async ({
  page,
  platform,
}) => {
  await signIn(page, MARCO);
  const field = await openChat(page, /^Jonas Lindqvist/);
  await platform.drop('POST /services/chat/channels/messaging/*');
  await field.fill('On my way');
  await field.press('Enter');
  await expect(page.getByText('Not sent')).toBeVisible();
  await page.goto('about:blank');
  await platform.chat({ ...BY_JONAS, does: 'delete the chat' });
  await page.goto('/home');
  await expect(page.getByRole('dialog').getByText('On my way')).toBeVisible();
});

test('what is typed waits for the next opening, in its own chat', async ({ page }) => {
  await signIn(page, MARCO);
  await (await openChat(page, /^Jonas Lindqvist/)).fill('Half a sentence');
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: /^Ana Beltrán/ }).click();
  await expect(page.getByRole('textbox', { name: 'Write a message' })).toHaveValue('');
  await page.reload();
  await expect(await openChat(page, /^Jonas Lindqvist/)).toHaveValue('Half a sentence');
});

test('a new chat stays while its first message is typed or unsent, and goes when it is empty', async ({
  page,
  platform,
}) => {
  const chats = page.getByRole('dialog');
  const open = () => openChatFromProfile(page, 1206, 'Daniel Ortega');
  const deletions = async () => (await platform.calls('POST /services/chat/channels/delete')).length;
  await signIn(page, MARCO);
  await (await open()).waitFor();
  await platform.hold('POST /services/chat/channels/delete');
  await chats.getByRole('button', { name: 'Close' }).click();
  await expect.poll(deletions).toBe(1);

  const field = page.getByRole('textbox', { name: 'Write a message' });
  await page.locator('orvel-profile-info').getByRole('button', { name: 'Chat' }).click();
  await platform.release();
  await field.fill('Welcome');
  await chats.getByRole('button', { name: 'Back' }).click();
  await open();
  await expect(field).toHaveValue('Welcome');
  await platform.drop('POST /services/chat/channels/messaging/*');
  await field.press('Enter');
  await expect(page.getByText('Not sent')).toBeVisible();
  await platform.restore();
  await open();
  await expect(messages(page).last()).toContainText('Welcome');
  expect(await deletions()).toBe(1);
});

test('a new chat stays for another person who is in it', async ({ page, platform }) => {
  await signIn(page, MARCO);
  const daniel = await openAs(DANIEL, page);
  await (await openChatFromProfile(page, 1206, 'Daniel Ortega')).waitFor();
  const field = await openChatFromProfile(daniel, 1202, 'Marco Bellini');
  await field.fill('Good mor');
  const isLookedAt = page.waitForResponse('**/services/chat/channels?*');
  await page.getByRole('dialog').getByRole('button', { name: 'Back' }).click();
  await isLookedAt;
  await field.fill('Good morning');
  await field.press('Enter');
  await expect(page.getByRole('dialog').getByRole('button', { name: /^Daniel Ortega/ })).toContainText(
    'Good morning',
  );
  expect(await platform.calls('POST /services/chat/channels/delete')).toEqual([]);
  await daniel.context().close();
});

test.describe('when a sign-in runs out', () => {
  test.use({ reportsErrors: true });

  test('what is typed waits for its author, who is asked before signing out', async ({ page, platform }) => {
    const signInAnew = async (email: string) => {
      await page.goto('about:blank');
      await platform.expireTokens();
      await platform.fail('/services/identity/api/auth/1/refresh', { status: 400, times: 1 });
      await page.goto('/home');
      await submitPassword(page, email);
      await expectSignedIn(page);
    };
    await signIn(page, MARCO);
    await (await openChat(page, /^Jonas Lindqvist/)).fill('Half a sentence');
    await signInAnew(JONAS);
    await (await openChat(page, /^Marco Bellini/)).waitFor();
    expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toContain('Half');
    await signInAnew(MARCO);
    await expect(await openChat(page, /^Jonas Lindqvist/)).toHaveValue('Half a sentence');
    await page.getByRole('dialog').getByRole('button', { name: 'Close' }).click();
    const expectQuestion = async () => {
      await page.getByRole('button', { name: '@casa-alameda.com' }).click();
      await page.getByRole('button', { name: 'Sign out' }).click();
      await expect(page.getByRole('heading', { name: 'You will lose your progress' })).toBeVisible();
    };
    await expectQuestion();
    await page.getByRole('button', { name: 'Cancel, keep editing' }).press('Enter');
    await page.getByRole('button', { name: 'Casa Alameda Hotels' }).click();
    await page.getByRole('option', { name: 'Alameda Academy' }).click();
    await expect(chatButton(page)).toHaveCount(0);
    await expectQuestion();
  });
});

test('after a dead spot the missed messages are there, and a deleted chat makes way', async ({
  page,
  platform,
}) => {
  await signIn(page, MARCO);
  await openChat(page, /^Jonas Lindqvist/);
  await platform.fail('/services/chat/connect');
  await platform.dropChatConnections();
  await expect(page.getByText('No connection. Trying again…')).toBeVisible();
  // More than come at once.
  for (let count = 1; count <= 40; count++)
    await platform.chat({ ...BY_JONAS, does: 'write', text: `Missed ${count}` });
  await platform.restore();
  await platform.fail('POST /services/chat/channels', { times: 2 }); // the connection is hardly back
  await expect(messages(page).last()).toContainText('Missed 40');
  await expect(async () => {
    await messages(page).first().scrollIntoViewIfNeeded();
    await expect(messages(page).filter({ hasText: 'Missed' })).toHaveCount(40, { timeout: 500 });
  }).toPass();
  await page.getByRole('textbox', { name: 'Write a message' }).fill('Half a sentence');
  await platform.chat({ ...BY_JONAS, does: 'delete the chat' });
  await expect(page.getByText('You are no longer in this chat.')).toBeVisible();
  await expect(page.getByRole('dialog').getByText('Half a sentence')).toBeVisible();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('dialog', { name: 'Chats' })).toBeVisible();
  await expect(page.getByRole('button', { name: /^Jonas Lindqvist/ })).toHaveCount(0);
});

test('whoever reads in a chat stays there when the list of chats comes late', async ({ page, platform }) => {
  await signIn(page, MARCO);
  await openChat(page, /^Terrace/);
  await platform.hold('POST /services/chat/channels');
  await page.getByRole('button', { name: 'Back' }).click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Terrace/ })
    .press('Enter');
  const older = messages(page).filter({ hasText: '(4970)' });
  await expect(async () => {
    await messages(page).first().scrollIntoViewIfNeeded();
    await older.scrollIntoViewIfNeeded({ timeout: 500 });
  }).toPass();
  const list = page.waitForResponse('**/services/chat/channels?*');
  await platform.release();
  await (await list).finished();
  await expect(older).toBeInViewport();
});

test('what is written while the list of chats is on its way stays', async ({ page, platform }) => {
  await signIn(page, MARCO);
  await expect(chatButton(page)).toHaveAccessibleName('Chat 2 unread');
  const jonas = page.getByRole('dialog').getByRole('button', { name: /^Jonas Lindqvist/ });
  await page.route(
    '**/services/chat/channels?*',
    async (route) => {
      const response = await route.fetch();
      await platform.chat({ ...BY_JONAS, does: 'write', text: 'Just now' });
      await expect(jonas).toContainText('Just now');
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  const list = page.waitForResponse('**/services/chat/channels?*');
  await chatButton(page).click();
  await (await list).finished();
  await jonas.press('Enter');
  await expect(messages(page).last()).toContainText('Just now');
});

test('a chat opened before the list has come after a dead spot has what was missed', async ({
  page,
  platform,
}) => {
  const lists = '**/services/chat/channels?*';
  await signIn(page, MARCO);
  await expect(chatButton(page)).toHaveAccessibleName('Chat 2 unread');
  const list = page.waitForResponse(lists);
  await chatButton(page).click();
  await (await list).finished();
  await platform.hold('POST /services/chat/channels');
  await platform.fail('/services/chat/connect', { times: 1 });
  const nextList = page.waitForRequest(lists);
  await platform.dropChatConnections();
  await platform.chat({ ...BY_JONAS, does: 'write', text: 'Missed' });
  await nextList;
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^Jonas Lindqvist/ })
    .press('Enter');
  await expect(messages(page).last()).toContainText('Rota <new>');
  await platform.release();
  await expect(messages(page).last()).toContainText('Missed');
});

test('on a phone a link to a page of the app leads there', async ({ page, phone, platform }) => {
  await page.setViewportSize({ width: 375, height: 800 });
  await signIn(page, MARCO);
  await openChat(page, /^Jonas Lindqvist/);
  await platform.chat({ ...BY_JONAS, does: 'write', text: `Read this: ${SITE_ORIGIN}/about` });
  const followLink = async () => {
    await page.getByRole('link', { name: '/about' }).click();
    await expect(page.getByRole('dialog')).toBeHidden();
    await expect(page).toHaveURL('/about');
  };
  await followLink();
  await openChat(page, /^Jonas Lindqvist/);
  await followLink(); // the chats cover that page
  expect(phone.openedPage).toBeUndefined();
});

test('another operator’s people have other chats', async ({ page }) => {
  await signIn(page, MARCO);
  await expect(chatButton(page)).toHaveAccessibleName('Chat 2 unread');
  await page.getByRole('button', { name: 'Casa Alameda Hotels' }).click();
  await page.getByRole('option', { name: 'Limonar Beach Clubs' }).click();
  await expect(chatButton(page)).toHaveAccessibleName('Chat');
  await chatButton(page).click();
  await expect(page.getByRole('heading', { name: 'No chats here yet' })).toBeVisible();
});
