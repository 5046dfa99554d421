import { findBarriers } from './accessibility.ts';
import { expect, test } from './phone.ts';
import { MARCO, signIn } from './sign-in.ts';

/** A document whose pages say nothing but their numbers. */
function makePdf(pageCount: number): Buffer {
  const pages = Array.from({ length: pageCount }, (_, index) => 4 + 2 * index);
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    `<</Type/Pages/Count ${pageCount}/Kids[${pages.map((id) => `${id} 0 R`).join(' ')}]>>`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
    ...pages.flatMap((id, index) => {
      const text = `BT/F 40 Tf 50 600 Td(Page ${index + 1})Tj ET`;
      return [
        `<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Resources<</Font<</F 3 0 R>>>>/Contents ${id + 1} 0 R>>`,
        `<</Length ${text.length}>>stream\n${text}\nendstream`,
      ];
    }),
  ];
  let file = '%PDF-1.4\n';
  const places = objects.map((object, index) => {
    const place = file.length;
    file += `${index + 1} 0 obj${object}endobj\n`;
    return `${String(place).padStart(10, '0')} 00000 n \n`;
  });
  const table = `xref\n0 ${places.length + 1}\n0000000000 65535 f \n${places.join('')}`;
  return Buffer.from(
    `${file}${table}trailer<</Size ${places.length + 1}/Root 1 0 R>>\nstartxref\n${file.length}\n%%EOF`,
  );
}

test('a long document is drawn where the reader is, beside the page and not on it', async ({ page }) => {
  await page.route('**/additional-learning/504/launch', (route) =>
    route.fulfill({ contentType: 'application/pdf', body: makePdf(200) }),
  );
  // Some networks answer with a login page of their own at first.
  await page.route('**/additional-learning/504/launch', (route) => route.fulfill({ body: 'Log in' }), {
    times: 1,
  });
  await page.route('**/pdf.worker.min.mjs*', (route) => route.abort(), { times: 1 });
  await signIn(page, MARCO, '/learning/explore/504/Dessert');
  const preview = page.locator('orvel-pdf-preview');
  const tryAgain = preview.getByRole('button', { name: 'Try again' });
  await expect(tryAgain).toBeVisible();

  const warnings: string[] = [];
  page.on('console', (message) => warnings.push(message.text()));
  await tryAgain.click();
  await expect(preview.getByText('Page 1', { exact: true })).toBeVisible();
  const lastPage = preview.locator('.page[data-page-number="200"]');
  for (const number of [20, 60, 100, 140, 180, 200]) {
    await preview.locator(`.page[data-page-number="${number}"]`).scrollIntoViewIfNeeded();
    await expect(preview.getByText(`Page ${number}`, { exact: true })).toBeVisible();
  }
  await expect(lastPage.locator('canvas')).toBeVisible();
  expect(await preview.locator('canvas').count()).toBeLessThanOrEqual(12);
  expect(warnings.filter((text) => /worker/i.test(text))).toEqual([]);

  const newTab = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Download' }).click();
  expect((await newTab).url()).toMatch(/^blob:/);
});

test('a phone saves a file and opens it', async ({ page, phone }) => {
  await page.setViewportSize({ width: 360, height: 800 });
  await signIn(page, MARCO, '/learning/explore/508/Plating');
  await page.getByRole('button', { name: 'plating.pptx' }).click();
  const opened = { method: 'open', filePath: 'file:///library/saved' };
  await expect.poll(() => phone.calls).toContainEqual(expect.objectContaining(opened));
  expect(phone.calls).toContainEqual(expect.objectContaining({ path: 'plating.pptx' }));
  expect(await findBarriers(page, 'main')).toEqual([]);
});

test('pressing play is reported once', async ({ page, platform }) => {
  const script = `window.SC = { Widget: (player) => ({ bind: (event, tell) => {
    addEventListener('message', ({ source }) => source === player.contentWindow && tell());
    player.dataset.tells = event;
  } }) };`;
  await page.route('https://w.soundcloud.com/player/api.js', (route) =>
    route.fulfill({ contentType: 'text/javascript', body: script }),
  );
  await page.route('https://w.soundcloud.com/player/?**', (route) =>
    route.fulfill({
      contentType: 'text/html',
      body: `<button onclick="parent.postMessage('play', '*')">Play</button>`,
    }),
  );
  await signIn(page, MARCO, '/learning/explore/505/History');
  const launches = async () =>
    (await platform.calls('/services/learning/v1/lxp/additional-learning/505/launch')).length;
  await expect.poll(launches).toBe(1); // the page itself
  const player = page.getByTitle('Soundcloud player');
  await expect(player).toHaveAttribute('data-tells', 'play');
  const play = player.contentFrame().getByRole('button', { name: 'Play' });
  await play.click();
  await expect.poll(launches).toBe(2);
  await play.click();
  await play.click();
  await page.getByRole('button', { name: 'Back' }).click();
  expect(await launches()).toBe(2);
});
