import { expect, type Page } from '@playwright/test';

export const LUCIA = 'lucia.ferrer@casa-alameda.com'; // gets a learning token
export const MARCO = 'marco.bellini@casa-alameda.com'; // gets a platform token
export const MEI = 'mei.tanaka@casa-alameda.com'; // signs in by single sign-on only
export const AMARA = 'amara.okafor@casa-alameda.com'; // must renew her password, then accept the legal notice

/** Fills in the login page that is open. */
export async function submitPassword(page: Page, email: string, password = 'alameda') {
  await page.getByRole('textbox', { name: 'Email' }).fill(email);
  await page.getByRole('textbox', { name: 'Password' }).fill(password);
  await page.getByRole('button', { name: 'Enter' }).click();
}

export async function expectSignedIn(page: Page) {
  await expect(page.getByRole('button', { name: 'Sign out' })).toBeVisible();
}

export async function signIn(page: Page, email = MARCO) {
  await page.goto('/login');
  await submitPassword(page, email);
  await expectSignedIn(page);
}
