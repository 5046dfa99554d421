import { expect, test } from './platform.ts';
import { LUCIA } from './sign-in.ts';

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

test('a test takes features from its own world only', async ({ platform, page, browser }) => {
  const stranger = await browser.newContext();
  await platform.withdraw('surveys', 'compliance');
  const featuresOf = async ({ request }: Pick<typeof stranger, 'request'>) => {
    const signIn = await request.post('/services/identity/api/auth/1/login', {
      data: { email: LUCIA, password: 'alameda' },
    });
    const headers = { authorization: `Token ${(await signIn.json()).token}` };
    const get = async (path: string) => (await request.get(`/services/${path}`, { headers })).json();
    return { ...(await get('learning/products')), ...(await get('engagement/v1/eng/settings')) };
  };

  const engagement = { engagement_enabled: true, communication_active: true };
  expect(await featuresOf(page)).toMatchObject({
    ...engagement,
    compliance_enabled: false,
    push_survey_active: false,
  });
  expect(await featuresOf(stranger)).toMatchObject({
    ...engagement,
    compliance_enabled: true,
    push_survey_active: true,
  });
  await stranger.close();
});
