import type { Page } from '@playwright/test';
import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { MARCO, signIn } from './sign-in.ts';

/** A picture that browsers can show. */
const PIXEL =
  'iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mNk+M9QDwADhgGAWjR9awAAAABJRU5ErkJggg==';

const messages = (page: Page) => page.getByRole('log').getByRole('listitem');
const field = (page: Page) => page.getByRole('textbox', { name: 'Write a message' });

async function openChats(page: Page) {
  await signIn(page, MARCO);
  await page.getByRole('button', { name: /^Chat( \d+ unread)?$/ }).click();
  return page.getByRole('dialog');
}

/** By key, as the menu's button shows with a mouse only. */
async function choose(page: Page, text: string, action: string) {
  await messages(page)
    .filter({ hasText: text })
    .last()
    .getByRole('button', { name: 'Actions' })
    .press('Enter');
  await page.getByRole('menuitem', { name: action, exact: true }).press('Enter');
}

test('a message gets a reaction and an answer, and is changed, pinned and deleted', async ({ page }) => {
  const chats = await openChats(page);
  await chats.getByRole('button', { name: /^Jonas Lindqvist/ }).press('Enter');
  await choose(page, 'The late one', 'Love');
  await expect(page.getByRole('button', { name: 'Love', pressed: true })).toBeVisible();
  await choose(page, 'The late one', 'Reply');
  await field(page).fill('I take it');
  await field(page).press('Enter');
  await expect(messages(page).last()).toContainText(/The late one.*I take it/);

  await field(page).fill('A draft');
  await choose(page, 'I take it', 'Edit');
  await expect(field(page)).toHaveValue('I take it');
  await field(page).fill('I take both');
  await field(page).press('Enter');
  await expect(messages(page).last()).toContainText('I take both');
  await expect(field(page)).toHaveValue('A draft');

  const pinned = page.waitForResponse((response) => response.request().method() === 'PUT');
  await choose(page, 'I take both', 'Pin');
  await pinned;
  await chats.getByRole('button', { name: 'Jonas Lindqvist', exact: true }).press('Enter');
  await expect(chats.getByText('I take both')).toBeVisible();
  expect(await findBarriers(page, 'orvel-chats')).toEqual([]);
  await chats.getByRole('button', { name: 'Back' }).press('Enter');
  await choose(page, 'I take both', 'Delete');
  await expect(messages(page).last()).toContainText('This message was deleted');
});

test('a half-typed answer or change stays, and what was marked as unread too', async ({ page }) => {
  const chats = await openChats(page);
  const row = chats.getByRole('button', { name: /^Terrace/ });
  await row.press('Enter');
  await choose(page, '(5000)', 'Reply in thread');
  await expect(messages(page).filter({ hasText: '(4999)' })).toHaveCount(0);
  await field(page).fill('Half an answer');
  await chats.getByRole('button', { name: 'Back' }).press('Enter');
  await expect(field(page)).toHaveValue('');
  await choose(page, '(4999)', 'Edit');
  await expect(field(page)).toHaveValue(/\(4999\)/);
  await field(page).fill('Half a change');
  await page.reload();
  await page.getByRole('button', { name: /^Chat( \d+ unread)?$/ }).click();
  await row.press('Enter');
  await expect(field(page)).toHaveValue('');
  await choose(page, '(4999)', 'Edit');
  await expect(field(page)).toHaveValue('Half a change');
  await choose(page, '(5000)', 'Reply in thread');
  await expect(field(page)).toHaveValue('Half an answer');
  await page.keyboard.type(' and more');
  await field(page).press('Enter');
  await expect(messages(page).last()).toContainText('Half an answer and more');
  await chats.getByRole('button', { name: 'Back' }).press('Enter');

  await choose(page, '(4998)', 'Mark as unread');
  await page.getByRole('menu').waitFor({ state: 'detached' });
  await chats.getByRole('button', { name: 'Back' }).press('Enter');
  await expect(row).toContainText(/hours\s*2 unread$/);
});

test('a late or failed look-up opens no other chat and makes no second one', async ({ page, platform }) => {
  const chats = await openChats(page);
  const ana = chats.getByRole('option', { name: 'Ana Beltrán' });
  const findAna = async () => {
    await chats.getByRole('button', { name: 'New chat' }).press('Enter');
    await chats.getByRole('combobox').fill('Ana Beltrán');
    await ana.waitFor(); // by then the list has been asked for
  };
  await findAna();
  await platform.fail('POST /services/chat/channels', { times: 1 });
  await ana.click();
  await expect(page.getByText('An error has occurred')).toBeVisible();
  await chats.getByRole('button', { name: 'New chat' }).press('Enter');
  await expect(messages(page).last()).toContainText('The keys are at the desk');

  await chats.getByRole('button', { name: 'Back' }).press('Enter');
  await chats.getByRole('button', { name: /^Terrace/ }).waitFor();
  await findAna();
  await platform.hold('POST /services/chat/channels');
  await ana.click();
  await chats.getByRole('button', { name: 'Back' }).click(); // the field is about to take the focus
  await chats.getByRole('button', { name: /^Terrace/ }).press('Enter');
  await platform.release();
  await field(page).fill('To the terrace');
  await expect(chats.getByRole('heading', { name: 'Terrace' })).toBeVisible();
  await field(page).press('Enter');
  await expect(messages(page).last()).toContainText('To the terrace');
  await expect(chats.getByRole('heading', { name: 'Terrace' })).toBeVisible();
});

test('a search leads to a message among thousands, and sending back to the latest', async ({ page }) => {
  const chats = await openChats(page);
  const search = chats.getByPlaceholder('Search');
  await search.fill('(2500)');
  await search.press('Enter');
  await chats.getByRole('button', { name: /\(2500\)/ }).press('Enter');
  const hit = messages(page).filter({ hasText: '(2500)' });
  await expect(hit).toBeInViewport();
  await expect(messages(page).filter({ hasText: '(2510)' })).toBeAttached(); // loaded meanwhile
  await expect(hit).toBeInViewport();
  await field(page).fill('Here');
  await field(page).press('Enter');
  await expect(messages(page).last()).toContainText('Here');
  await expect(messages(page).last()).toBeInViewport();
});

test('a group is begun once, and its members come and go', async ({ page, platform }) => {
  const chats = await openChats(page);
  await chats.getByRole('button', { name: 'New chat' }).click();
  for (const name of ['Ana Beltrán', 'Daniel Ortega']) {
    await chats.getByRole('combobox').fill(name);
    await chats.getByRole('option', { name }).click();
  }
  await platform.lose('POST /services/chat/channels/messaging/*', { times: 1 });
  await chats.getByRole('button', { name: 'New chat' }).click();
  await expect(page.getByText('Error creating chat')).toBeVisible();
  await chats.getByRole('button', { name: 'New chat' }).press('Enter');
  await field(page).fill('Hello all');
  await field(page).press('Enter');

  await chats.getByRole('button', { name: 'Ana, Daniel, Marco', exact: true }).press('Enter');
  await chats.getByRole('combobox').fill('Jonas');
  await chats.getByRole('option', { name: 'Jonas Lindqvist' }).click();
  await chats.getByRole('tab', { name: 'Attachments' }).press('Enter');
  await expect(chats.getByRole('heading', { name: 'Images' })).toBeVisible();
  await chats.getByRole('tab', { name: 'Members' }).press('Enter');
  await platform.lose('POST /services/chat/channels/messaging/*', { times: 1 });
  await chats.getByRole('button', { name: 'Add members...' }).click();
  await expect(chats.getByRole('group', { name: 'Jonas Lindqvist' })).toHaveCount(0);
  await expect(chats.getByRole('button', { name: /^Actions for/ })).toHaveCount(4);
  const daniel = chats.getByRole('button', { name: 'Actions for Daniel Ortega' });
  await daniel.click();
  await platform.hold('GET /services/chat/members');
  const isRemoved = page.waitForRequest(/\/chat\/members/);
  await page.getByRole('menuitem', { name: 'Remove from group' }).press('Enter');
  await isRemoved;
  await expect(daniel).toBeDisabled(); // his row is still there
  await platform.release();
  await expect(chats.getByRole('button', { name: /^Actions for/ })).toHaveCount(3);
  expect(await findBarriers(page, 'orvel-chats')).toEqual([]);
  const picture = { name: 'IMG_0412.JPG', mimeType: 'image/jpeg', buffer: Buffer.from(PIXEL, 'base64') };
  await chats.locator('orvel-image-upload input').setInputFiles(picture);
  await expect(chats.locator('orvel-image-upload img')).toBeAttached();

  const edit = chats.getByRole('button', { name: 'Edit', exact: true });
  const rename = async (name: string) => {
    await edit.press('Enter');
    await chats.getByRole('textbox', { name: 'Name' }).fill(name);
    await page.keyboard.press('Enter');
    await expect(edit).toBeFocused();
    await expect(chats.getByRole('heading', { name })).toBeVisible();
  };
  await platform.lose('PATCH /services/chat/channels/messaging/*', { times: 1 });
  await rename('Late shift');
  // Without a live connection nothing tells of the new name.
  await platform.drop('/services/chat/connect');
  await platform.dropChatConnections();
  await rename('Early shift');
  await platform.restore();

  await chats.getByRole('button', { name: 'Actions for Marco Bellini' }).click();
  await page.getByRole('menuitem', { name: 'Leave group' }).press('Enter');
  await expect(chats.getByRole('button', { name: /^Terrace/ })).toBeVisible();
  await expect(chats.getByRole('button', { name: /^Early shift/ })).toHaveCount(0);
  await expect(page.getByText(/Poor network|no longer in this chat/)).toHaveCount(0);
});
