import { expect, type Page } from '@playwright/test';
import type { Platform } from './platform.ts';

export const LUCIA = 'lucia.ferrer@casa-alameda.com'; // gets a learning token
export const MARCO = 'marco.bellini@casa-alameda.com'; // gets a platform token
export const MEI = 'mei.tanaka@casa-alameda.com'; // signs in by single sign-on only
export const AMARA = 'amara.okafor@casa-alameda.com'; // must renew her password, then accept the legal notice

/** Fills in the login page that is open. */
export async function submitPassword(page: Page, email: string, password = 'alameda') {
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByRole('textbox', { name: 'Password' }).fill(password);
  await page.getByRole('button', { name: 'Enter' }).press('Enter');
}

/** The menus come with the operator's configuration. */
export async function expectSignedIn(page: Page) {
  const menus = page.locator('orvel-menu-desktop, orvel-menu-mobile nav');
  await expect(menus.filter({ visible: true })).toBeVisible();
}

/** Through the side menu. A new page follows. */
export async function signOut(page: Page) {
  await page.getByRole('button', { name: '@casa-alameda.com' }).click();
  const newPage = page.waitForEvent('load');
  await page.getByRole('button', { name: 'Sign out' }).click();
  await newPage;
}

/** Name the page that the test is about: opening the home page first takes more than twice the time. */
export async function signIn(page: Page, email = MARCO, address = '/login') {
  await page.goto(address);
  await submitPassword(page, email);
  await expectSignedIn(page);
}

/** As Mei, by single sign-on. A phone opens the provider's page in another browser. */
export async function signInAtProvider(page: Page, opened?: Promise<Page>) {
  await page.goto('/login');
  await page.getByRole('button', { name: 'Login via Orvel OS' }).click();
  const provider = (await opened) ?? page;
  await provider.waitForURL('**/sign-in/*');
  await provider.getByLabel('Email').fill(MEI);
  await provider.getByLabel('Password').fill('alameda');
  await provider.getByRole('button', { name: 'Sign in' }).click();
  await expectSignedIn(page);
}

/**
 * Has the tokens run out while no page is open. An open one could be renewing them, and would take the new ones with it
 * when it is loaded anew.
 */
export async function returnWithOldTokens(platform: Platform, ...pages: Page[]) {
  for (const page of pages) await page.goto('about:blank');
  await platform.expireTokens();
  await Promise.all(pages.map((page) => page.goto('/home')));
}
