import { expect, test } from '@playwright/test';

// The other tests fail when the page reports an error, as this one has to.
test('telemetry hears of pages, requests and errors, but of nothing that follows an address', async ({
  page,
}) => {
  let reports = '';
  await page.route('https://dc.services.visualstudio.com/**', (route) => {
    reports += route.request().postData();
    return route.fulfill({ json: {} });
  });
  // The build under test has no key for it.
  await page.route('/main-*.js', async (route) => {
    const script = await (await fetch(route.request().url())).text();
    const body = script.replace(/(applicationInsightsInstrumentationKey):(""|``)/, '$1:"test"');
    await route.fulfill({ contentType: 'text/javascript', body });
  });
  await page.goto('/login?returnUrl=secret');
  await expect.poll(() => page.evaluate(() => document.cookie)).toContain('ai_session');
  await page.evaluate(async () => {
    await fetch('/site.webmanifest?place=secret');
    const isThrown = new Promise((resolve) => addEventListener('error', resolve));
    setTimeout(() => {
      throw new Error('No answer from https://shifts.example/clock-in?place=secret');
    });
    await isThrown;
  });
  await page.goto('/login?returnUrl=secret'); // sends what has gathered
  await expect.poll(() => reports).toContain('"PageviewData"');
  expect(reports).toContain('/site.webmanifest');
  expect(reports).toContain('/clock-in');
  expect(reports).not.toContain('secret');
});
