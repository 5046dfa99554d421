import { mkdirSync, writeFileSync } from 'node:fs';
import { encodeQR } from 'qr';
import { findBarriers } from './accessibility.ts';
import { expect, test } from './phone.ts';
import { LUCIA, MARCO, signIn } from './sign-in.ts';

const CLOCKING = '/services/time-and-attendance/v5/api/TimeAttendance';
const TERRACE = { id: 1, code: 'casa-alameda/terrace', latitude: 39.4699, longitude: -0.3763 };
const FILM = 'test-results/code.y4m';

/** A film for Chromium's camera: the code in black and white, the same in every picture. */
function filmCode(text: string) {
  const [width, height, scale] = [320, 240, 6];
  const code = encodeQR(text, 'raw', { border: 4 });
  const picture = Buffer.alloc(width * height * 1.5, 128); // brightness, then half as much colour: none
  picture.fill(235, 0, width * height);
  code.forEach((row, y) =>
    row.forEach((isDark, x) => {
      for (let line = 0; isDark && line < scale; line++) {
        const start = (y * scale + line) * width + x * scale;
        picture.fill(16, start, start + scale);
      }
    }),
  );
  const frame = Buffer.concat([Buffer.from('FRAME\n'), picture]);
  mkdirSync('test-results', { recursive: true });
  writeFileSync(FILM, Buffer.concat([Buffer.from(`YUV4MPEG2 W${width} H${height} F10:1 C420\n`), frame]));
}
// Once, before the browsers start: they would stumble over a film that is being written.
if (!process.env.TEST_WORKER_INDEX) filmCode(TERRACE.code);

const MARINA_BEACH = { latitude: 39.46, longitude: -0.3 };

test.use({
  viewport: { width: 360, height: 740 },
  permissions: ['camera', 'geolocation'],
  geolocation: MARINA_BEACH,
  launchOptions: {
    executablePath: process.env.CHROME_PATH || undefined,
    args: ['--use-fake-device-for-media-stream', `--use-file-for-fake-video-capture=${FILM}`],
  },
});

test('a code that the camera sees clocks in, and a place out, all by keyboard', async ({
  context,
  page,
  platform,
}) => {
  await signIn(page, LUCIA, '/time-and-attendance');
  await page.getByRole('button', { name: 'QR Clock In' }).press('Enter');
  await page
    .getByRole('dialog', { name: 'Start a shift' })
    .getByRole('button', { name: 'Start' })
    .press('Enter');
  const questions = page.getByRole('dialog', { name: 'QR Clock In' });
  await questions.getByRole('radio', { name: 'Happy', exact: true }).press('Space');
  await questions.getByRole('radio', { name: 'No', exact: true }).press('Space');
  expect(await findBarriers(page)).toEqual([]);
  await questions.getByRole('button', { name: 'Send' }).press('Enter');
  await expect(page.getByText('Welcome! Entry:')).toBeVisible();
  const [{ body }] = await platform.calls(`POST ${CLOCKING}/ClockIn`);
  expect(body).toMatchObject({ UnitId: TERRACE.id, IsRemote: false, Jobs: null });

  const startBreak = page.getByRole('button', { name: 'Start Break' });
  await expect(startBreak).toBeVisible();
  await page.keyboard.press('Tab');
  await expect(startBreak).toBeFocused();
  await page.getByRole('button', { name: 'GPS Clock Out' }).press('Enter');
  await page.getByRole('dialog').getByRole('button', { name: 'Clock Out' }).press('Enter');
  await expect(page.getByText('You are not currently near a work location')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
  await context.setGeolocation(TERRACE);
  await page.getByRole('button', { name: 'Try again' }).press('Enter');
  await page.getByRole('button', { name: 'Yes, clock out' }).press('Enter');
  await page.getByRole('radio', { name: 'Happy', exact: true }).press('Space');
  const send = page.getByRole('button', { name: 'Send' });
  await expect(send).toBeEnabled();
  await send.press('Enter');
  await expect(page.getByText('Thank you! Clocked out')).toBeVisible();
  await expect(page.getByRole('button', { name: 'QR Clock In' })).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);

  await page.getByRole('tab', { name: 'Worked Time' }).press('Enter');
  await expect(page.getByText('Worked Time (H)')).toBeVisible();
  expect(await findBarriers(page)).toEqual([]);
});

test("a phone's own scanner is behind the page, and stops with it", async ({ page, phone, platform }) => {
  await signIn(page, MARCO, '/time-and-attendance');
  const clockIn = page.getByRole('button', { name: 'QR Clock In' });
  await clockIn.click();
  await expect(clockIn).toBeHidden();
  await page.getByRole('button', { name: 'Close' }).click();
  await clockIn.click();
  const scans = () => phone.calls.map(({ method }) => method).filter((method) => method.endsWith('Scan'));
  await expect.poll(scans).toEqual(['startScan', 'stopScan', 'startScan']);
  await phone.tell('barcodesScanned', { barcodes: [{ rawValue: TERRACE.code }] });
  await expect(page.getByRole('dialog', { name: 'QR Clock In' })).toBeVisible();
  expect(scans()).toEqual(['startScan', 'stopScan', 'startScan', 'stopScan']);
  expect(await platform.calls(`${CLOCKING}/ValidateQRInfo`)).toHaveLength(1);
});
