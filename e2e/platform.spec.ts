import { expect, test } from './platform.ts';

test('a test disturbs and counts the calls of its own world only', async ({ platform, page, browser }) => {
  const stranger = await browser.newContext();
  await platform.fail('/services/identity/*', { status: 503, times: 1 });
  const refresh = (context: Pick<typeof stranger, 'request'>) =>
    context.request.post('/services/identity/api/auth/1/refresh', { form: { refresh_token: '' } });

  expect((await refresh(stranger)).status()).toBe(400);
  expect((await refresh(page)).status()).toBe(503);
  expect((await refresh(page)).status()).toBe(400);
  expect(await platform.calls('POST /services/*')).toHaveLength(2);
  await stranger.close();
});
