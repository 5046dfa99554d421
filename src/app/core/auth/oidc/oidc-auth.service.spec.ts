import { HttpClient } from '@angular/common/http';
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { LocalKey } from '../../configuration/local-storage';
import { toasts, useSettings } from '../../testing';
import { AuthMethod } from '../auth.models';
import { AuthService } from '../auth.service';
import { SETTINGS, openedPages, requestTo, startApp } from '../testing/sign-in';
import { ANSWER_TIMEOUT_MS } from '../interceptors/auth.interceptor';
import { OidcAuthService, OidcUser } from './oidc-auth.service';

const SSO = 'https://sso.test';
const NEWS = 'https://learning.test/v1/lxp/news';
const refused = { status: 400, statusText: 'Refused' };

describe('OidcAuthService', () => {
  useSettings(SETTINGS);
  let auth: AuthService;
  let oidc: OidcAuthService;
  let server: HttpTestingController;
  let revocations: string[];

  beforeEach(async () => {
    vi.spyOn(console, 'log').mockReturnValue();
    vi.spyOn(console, 'error').mockReturnValue();
    openedPages.length = 0;
    revocations = [];
    vi.stubGlobal('fetch', async (_url: string, { body }: { body: URLSearchParams }) => {
      revocations.push(body.get('token')!);
      throw new Error('offline');
    });
    // A sign-out at the end of one test would reach the next one's tab.
    vi.stubGlobal(
      'BroadcastChannel',
      class {
        postMessage = () => undefined;
      },
    );
    ({ auth, server } = await startApp());
    oidc = TestBed.inject(OidcAuthService);
  });
  afterEach(() => history.replaceState(null, '', '/'));

  const holdTokens = (tokens: Record<string, string>) => {
    for (const [key, value] of Object.entries(tokens)) sessionStorage.setItem(key, value);
  };
  const answerDiscovery = async () => {
    const discovery = await requestTo(server, `${SSO}/.well-known/openid-configuration`);
    discovery.flush({
      issuer: SSO,
      authorization_endpoint: `${SSO}/connect/authorize`,
      token_endpoint: `${SSO}/connect/token`,
      userinfo_endpoint: `${SSO}/connect/userinfo`,
      revocation_endpoint: `${SSO}/connect/revocation`,
      end_session_endpoint: `${SSO}/connect/endsession`,
      jwks_uri: `${SSO}/jwks`,
    });
    (await requestTo(server, `${SSO}/jwks`)).flush({ keys: [] });
  };
  const tokenRequest = () => requestTo(server, `${SSO}/connect/token`);
  const freshTokens = () => ({
    access_token: 'old',
    access_token_stored_at: `${Date.now()}`,
    expires_at: `${Date.now() + 900_000}`,
    refresh_token: 'r1',
    id_token: 'id',
  });
  const signedIn = async () => {
    holdTokens(freshTokens());
    const setup = oidc.setup();
    await answerDiscovery();
    await setup;
  };

  it('takes up the sign-in of this tab, whatever another tab has made of the stored method', async () => {
    await signedIn();
    expect(auth.hasToken).toBe(true);
    expect(auth.getAuthenticationMethod()).toBe(AuthMethod.Oauth2);
    expect(auth.getToken()).toBe('Bearer old');
  });

  it('knows the user although the provider has yet to say where to ask', async () => {
    const users: OidcUser[] = [];
    oidc.user.subscribe((user) => users.push(user));
    holdTokens({ ...freshTokens(), id_token_claims_obj: '{"sub":"7"}' });
    const loadsUser = vi.spyOn(oidc, 'loadUserProfile');
    await oidc.setup();
    await vi.waitFor(() => expect(loadsUser).toHaveBeenCalled());
    await answerDiscovery();
    const headers = { 'Content-Type': 'application/json' };
    (await requestTo(server, `${SSO}/connect/userinfo`)).flush(
      '{"sub":"7","id":"7","preferred_username":"ana"}',
      { headers },
    );
    await vi.waitFor(() => expect(users).toEqual([{ id: '7', username: 'ana' }]));
  });

  it('asks for the user again at the next change when it has failed', async () => {
    const users: OidcUser[] = [];
    oidc.user.subscribe((user) => users.push(user));
    holdTokens({ id_token_claims_obj: '{"sub":"7"}' });
    await signedIn();
    const userRequest = () => requestTo(server, `${SSO}/connect/userinfo`);
    (await userRequest()).flush('', { status: 503, statusText: 'Busy' });
    oidc.authenticationChanged$.next();
    const headers = { 'Content-Type': 'application/json' };
    (await userRequest()).flush('{"sub":"7","id":"7","preferred_username":"ana"}', { headers });
    await vi.waitFor(() => expect(users).toEqual([{ id: '7', username: 'ana' }]));
  });

  it('stays signed in at an address that only looks like an answer of the provider', async () => {
    history.replaceState(null, '', '/?code=c1&state=forged');
    await signedIn();
    expect(auth.getToken()).toBe('Bearer old');
  });

  it.each([
    { path: '/home', held: null },
    { path: '/auth/callback', held: 'new' },
  ])(
    'gives way to a later password sign-in, but not on its way back at $path: $held',
    async ({ path, held }) => {
      TestBed.resetTestingModule();
      history.replaceState(null, '', path);
      holdTokens({ access_token: 'new' });
      ({ auth } = await startApp({ method: AuthMethod.PasswordLogin, token: { token: 'bo' } }));
      expect(auth.getToken()).toBe('Token bo');
      expect(sessionStorage.getItem('access_token')).toBe(held);
    },
  );

  it.each([
    { answer: 'for good', status: 400, kept: null },
    { answer: 'while the provider is out of order', status: 503, kept: 'r1' },
  ])('opens the sign-in page although the tokens of this tab have run out $answer', async (testCase) => {
    holdTokens({ access_token: 'old', refresh_token: 'r1', expires_at: '1' });
    const login = auth.loginWithOS();
    await answerDiscovery();
    const renewal = await tokenRequest();
    expect(renewal.request.timeout).toBe(ANSWER_TIMEOUT_MS);
    renewal.flush({}, { status: testCase.status, statusText: 'Refused' });
    await login;

    expect(auth.hasToken).toBe(false);
    expect(sessionStorage.getItem('refresh_token')).toBe(testCase.kept);
    await vi.waitFor(() =>
      expect(openedPages).toEqual([expect.stringContaining(`${SSO}/connect/authorize?`)]),
    );
  });

  it.each([
    { state: '', url: '/' },
    { state: ';undefined', url: '/' },
    { state: ';/news?page=2', url: '/news?page=2' },
    { state: ';%2Fnews', url: '/news' },
    { state: ';%E0%A4%A', url: '/' },
  ])('signs in with a code and the state "$state", which leads to $url', async ({ state, url }) => {
    history.replaceState(null, '', `/?code=c1&state=${encodeURIComponent(`n1${state}`)}`);
    holdTokens({ nonce: 'n1', PKCE_verifier: 'v1', refresh_token: 'somebody else’s' });
    const setup = oidc.setup();
    await answerDiscovery();
    (await tokenRequest()).flush({ access_token: 'new', expires_in: 900 });
    await setup;

    expect(auth.getToken()).toBe('Bearer new');
    expect(sessionStorage.getItem('refresh_token')).toBeNull();
    await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe(url));
  });

  it.each([
    { answer: { access_token: 'new', refresh_token: 'r2' }, isSentAgain: true },
    { answer: { error: 'invalid_grant' }, isSentAgain: false },
  ])('meets a 401 with one renewal; after $answer the request goes on: $isSentAgain', async (testCase) => {
    await signedIn();
    const heard: unknown[] = [];
    for (const url of [NEWS, 'https://shifts.test']) {
      TestBed.inject(HttpClient)
        .get(url)
        .subscribe({ next: (news) => heard.push(news), error: () => heard.push('failed') });
      server.expectOne(url).flush(null, { status: 401, statusText: '' });
    }
    (await tokenRequest()).flush(testCase.answer, testCase.isSentAgain ? undefined : refused);

    if (testCase.isSentAgain) {
      const again = await requestTo(server, NEWS);
      expect(again.request.headers.get('Authorization')).toBe('Bearer new');
      again.flush('news');
      expect(heard).toEqual(['news']);
    } else {
      await vi.waitFor(() => expect(heard).toEqual(['failed', 'failed']));
      expect(auth.hasToken).toBe(false);
      expect(toasts()).toHaveLength(1);
    }
  });

  it('renews nothing while a phone’s user is at the provider, whose answer makes the old tokens void', async () => {
    await signedIn();
    await oidc.login();
    const renewal = oidc.renew();
    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: false })); // the page’s own
    await new Promise((resolve) => setTimeout(resolve));
    server.expectNone(`${SSO}/connect/token`);
    dispatchEvent(new Event('pageshow'));
    (await tokenRequest()).flush({ access_token: 'new' });
    expect(await renewal).toBe(true);
  });

  it('signs out at the provider and here, even offline and during a renewal', async () => {
    await signedIn();
    void oidc.renew();
    const renewal = await tokenRequest();
    auth.logout();
    expect(sessionStorage.getItem('access_token')).toBeNull();
    renewal.flush({ access_token: 'new', refresh_token: 'r2' });

    await vi.waitFor(() => expect(openedPages).toEqual([`${SSO}/connect/endsession?id_token_hint=id`]));
    expect(revocations).toEqual(['old', 'r1']);
    expect(sessionStorage.getItem('access_token')).toBeNull();
    expect(auth.hasToken).toBe(false);
    expect(TestBed.inject(Router).url).toBe('/login');
  });

  it('leaves nothing of a single sign-on to the next user’s password sign-in', async () => {
    await signedIn();
    localStorage.setItem(LocalKey.IsZunoPending, 'true');
    auth.login(AuthMethod.PasswordLogin, 'bo@pavo.test', 'secret').subscribe();
    server.expectOne('https://identity.test/api/auth/1/login').flush({ token: 'bo' });
    TestBed.inject(HttpClient).get(NEWS).subscribe();
    expect(server.expectOne(NEWS).request.headers.get('Authorization')).toBe('Token bo');
    expect(sessionStorage.getItem('refresh_token')).toBeNull();
    expect(localStorage.getItem(LocalKey.IsZunoPending)).toBeNull();
  });
});
