import type { Locator } from '@playwright/test';
import { decodeQR } from 'qr/decode.js';
import { findBarriers } from './accessibility.ts';
import { expect, test } from './platform.ts';
import { signIn } from './sign-in.ts';

/** Reads a code as a phone's camera does: from what is on the screen. */
async function scan(code: Locator): Promise<string> {
  const picture = (await code.screenshot()).toString('base64');
  const page = await code.page().context().newPage();
  const image = await page.evaluate(async (source) => {
    const bitmap = await createImageBitmap(await (await fetch(source)).blob());
    const { width, height } = bitmap;
    const context = new OffscreenCanvas(width, height).getContext('2d')!;
    context.drawImage(bitmap, 0, 0);
    return { width, height, data: [...context.getImageData(0, 0, width, height).data] };
  }, `data:image/png;base64,${picture}`);
  await page.close();
  return decodeQR({ ...image, data: new Uint8ClampedArray(image.data) });
}

test('a skill is shown to the manager as a code, rated and proved, over the page that is open', async ({
  page,
}) => {
  await page.setViewportSize({ width: 360, height: 800 });
  await signIn(page);
  const tile = page.locator('orvel-tile-wrapper').filter({ hasText: 'Advising on wine' }).first();
  await tile.scrollIntoViewIfNeeded();
  await tile.getByRole('heading').click();
  const drawer = page.getByRole('dialog', { name: 'Advising on wine' });
  await expect(drawer.getByRole('radio', { checked: true })).toHaveCount(1);
  expect(await findBarriers(page, '[role=dialog]')).toEqual([]);

  await drawer.getByRole('button', { name: 'Show QR' }).click();
  await expect(drawer.getByRole('img', { name: 'Share via QR code' })).toBeVisible();
  expect(await scan(drawer.locator('orvel-qr-code'))).toContain('/evaluate/competence/');
  expect(await findBarriers(page, '[role=dialog]')).toEqual([]);
  await drawer.getByRole('button', { name: 'Back' }).last().click();
  await expect(drawer.locator('orvel-qr-code')).toHaveCount(0); // until then the rating takes no key

  await drawer.getByRole('radio', { checked: true }).press('ArrowRight');
  const photo = { name: 'Tasting.png', mimeType: 'image/png', buffer: Buffer.from('A photo') };
  await drawer.locator('input[type=file]').setInputFiles(photo);
  await drawer.getByRole('button', { name: 'Submit' }).click();
  await expect(drawer).toHaveCount(0);
  await expect(page).toHaveURL('/home');

  await tile.getByRole('heading').click();
  await expect(drawer.getByRole('radio', { name: 'I can do it when it is full' })).toBeChecked();
  await expect(drawer.getByRole('link', { name: 'Tasting.png' })).toBeVisible();

  await page.goBack();
  await expect(drawer).toHaveCount(0);
  await expect(page).toHaveURL('/home');
});
