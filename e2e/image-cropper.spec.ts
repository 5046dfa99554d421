import { type Page, expect, test } from '@playwright/test';
import { GALLERY_ORIGIN } from './origins.mjs';

test.use({ hasTouch: true });

const PICTURE = { name: 'terrace.jpg', mimeType: 'image/jpeg' };
const WHITE = '1,1,1';
const RED = '1,0,0';
const GREEN = '0,1,0';
const BLUE = '0,0,1';
const YELLOW = '1,1,0';

/** Red and green above, blue and yellow below. */
async function photograph(page: Page, width: number, height: number): Promise<Buffer> {
  const address = await page.evaluate(
    ([width, height]) => {
      const canvas = document.createElement('canvas');
      Object.assign(canvas, { width, height });
      const context = canvas.getContext('2d')!;
      for (const [index, color] of ['#f00', '#0f0', '#00f', '#ff0'].entries()) {
        context.fillStyle = color;
        context.fillRect(((index % 2) * width) / 2, index < 2 ? 0 : height / 2, width / 2, height / 2);
      }
      return canvas.toDataURL('image/jpeg');
    },
    [width, height],
  );
  return Buffer.from(address.split(',')[1], 'base64');
}

/** Marks a photo as taken with the phone held upright: it is to be turned to the right. */
function holdUpright(photo: Buffer): Buffer {
  const orientation = 'ffe10022457869660000 4d4d002a00000008 0001 011200030000000100060000 00000000';
  return Buffer.concat([
    photo.subarray(0, 2),
    Buffer.from(orientation.replaceAll(' ', ''), 'hex'),
    photo.subarray(2),
  ]);
}

async function openCropper(page: Page, buffer: Buffer): Promise<void> {
  await page.getByLabel('Picture to crop').setInputFiles({ ...PICTURE, buffer });
  await expect(page.getByRole('dialog').getByRole('button', { name: 'Accept' })).toBeEnabled();
}

/** The size of the file that comes out, and the colours at some of its points. */
async function accept(page: Page, points: [x: number, y: number][] = []) {
  await page.getByRole('button', { name: 'Accept' }).click();
  const cropped = page.getByRole('img', { name: 'The cropped picture' });
  return cropped.evaluate(async (image: HTMLImageElement, points) => {
    await image.decode();
    const { naturalWidth: width, naturalHeight: height } = image;
    const context = Object.assign(document.createElement('canvas'), { width, height }).getContext('2d')!;
    context.drawImage(image, 0, 0);
    const colorAt = ([x, y]: number[]) =>
      [...context.getImageData(x, y, 1, 1).data.subarray(0, 3)].map((part) => Math.round(part / 255));
    return { size: [width, height], colors: points.map((point) => colorAt(point).join()) };
  }, points);
}

test.beforeEach(({ page }) => page.goto(`${GALLERY_ORIGIN}/image-cropper`));

test('a 12-megapixel photo accepted at once keeps its pixels and fills the frame', async ({ page }) => {
  await openCropper(page, await photograph(page, 4032, 3024));
  const corners: [number, number][] = [
    [0, 0],
    [4031, 0],
    [0, 2189],
    [4031, 2189],
  ];
  const middle: [number, number][] = [
    [2010, 1080],
    [2020, 1100],
  ];
  expect(await accept(page, [...corners, ...middle])).toEqual({
    size: [4032, 2190],
    colors: [RED, GREEN, BLUE, YELLOW, RED, YELLOW],
  });
});

test('an upright photo stands upright, on white, in a size that phones can encode', async ({ page }) => {
  await openCropper(page, holdUpright(await photograph(page, 4032, 3024)));
  const result = await accept(page, [
    [10, 10],
    [1000, 10],
    [3000, 10],
    [1000, 2200],
    [3000, 2200],
    [4080, 2200],
  ]);
  expect(result).toEqual({ size: [4096, 2225], colors: [WHITE, BLUE, RED, YELLOW, GREEN, WHITE] });
});

test('whatever was done to the picture can be taken back', async ({ page }) => {
  await openCropper(page, await photograph(page, 1000, 800));
  const canvas = page.getByRole('dialog').getByRole('application');
  const reset = page.getByRole('button', { name: 'Try again' });
  const actions: Record<string, () => Promise<void>> = {
    drag: () => canvas.dragTo(canvas, { sourcePosition: { x: 90, y: 90 }, targetPosition: { x: 40, y: 60 } }),
    'arrow key': () => canvas.press('ArrowDown'),
    slider: () => page.getByRole('slider').press('ArrowRight'),
    frame: () => page.getByRole('button', { name: '2:3' }).click(),
  };
  for (const [name, act] of Object.entries(actions)) {
    await expect(reset, name).toBeDisabled();
    await act();
    await reset.click();
  }
  expect(await accept(page)).toEqual({ size: [1000, 543], colors: [] });
});

test('two fingers zoom, and the one that stays moves nothing', async ({ page }) => {
  await openCropper(page, await photograph(page, 1000, 800));
  const canvas = page.getByRole('dialog').locator('canvas');
  await canvas.hover(); // waits until the dialog has come to rest
  const { x, y } = (await canvas.boundingBox())!;
  const pointer = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', fingers: Record<number, number> = {}) =>
    pointer.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: Object.entries(fingers).map(([id, left]) => ({ id: Number(id), x: x + left, y: y + 100 })),
    });
  const look = () => canvas.evaluate((element: HTMLCanvasElement) => element.toDataURL());

  await touch('touchStart', { 1: 100 });
  await touch('touchStart', { 1: 100, 2: 200 });
  await touch('touchMove', { 1: 100, 2: 250 });
  await expect(page.getByRole('slider')).toHaveAttribute('aria-valuetext', '75 %');
  await touch('touchMove', { 1: 100, 2: 400 });
  await expect(page.getByRole('slider')).toHaveAttribute('aria-valuetext', '100 %');

  const zoomed = await look();
  await touch('touchEnd', { 2: 400 });
  await touch('touchMove', { 1: 180 });
  await expect(page.getByRole('dialog').getByText('Drag to reposition')).toBeVisible();
  expect(await look()).toBe(zoomed);
  await touch('touchEnd', { 1: 180 });
  await touch('touchStart', { 1: 100 });
  await touch('touchMove', { 1: 180 });
  await expect.poll(look).not.toBe(zoomed);
});

test('a picture that cannot be read or encoded is not taken silently', async ({ page }) => {
  const picker = page.getByLabel('Picture to crop');
  await picker.setInputFiles({ ...PICTURE, buffer: Buffer.from('half a photo') });
  await expect(page.getByRole('alert').filter({ hasText: 'Invalid file type' })).toBeVisible();
  await expect(page.getByRole('dialog')).toHaveCount(0);

  await openCropper(page, await photograph(page, 100, 80));
  await page.evaluate(() => (HTMLCanvasElement.prototype.toBlob = (report) => report(null)));
  await page.getByRole('dialog').getByRole('button', { name: 'Accept' }).click();
  await expect(page.getByRole('alert').filter({ hasText: 'An error has occurred' })).toBeVisible();
});
