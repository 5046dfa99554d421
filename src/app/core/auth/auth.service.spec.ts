import { HttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { useSettings } from '../testing';
import { AuthConstants, AuthMethod, AuthToken, AuthTokenType, OsAccessConfig } from './auth.models';
import { REFRESH_URL, SETTINGS, requestTo, startApp } from './testing/sign-in';
import { ZunoAuthenticationService } from './zuno-authentication.service';

const LOGIN_URL = 'https://identity.test/api/auth/1/login';
const needed = ['operator-applications:list', 'operator-user:view'];

describe('AuthService', () => {
  useSettings(SETTINGS);

  it.each<{ token?: AuthToken; type: AuthTokenType; header: string | null; isCustom: boolean }>([
    { token: undefined, type: AuthTokenType.None, header: null, isCustom: false },
    { token: {}, type: AuthTokenType.Zuno, header: null, isCustom: false },
    { token: { token: 't' }, type: AuthTokenType.Zuno, header: 'Token t', isCustom: true },
    {
      token: { access_token: 'a', token: 't' },
      type: AuthTokenType.OrvelOS,
      header: 'Bearer a',
      isCustom: false,
    },
  ])('takes up a stored $token as $header', async ({ token, type, header, isCustom }) => {
    const { auth } = await startApp({ method: AuthMethod.PasswordLogin, token });
    expect(auth.hasToken).toBe(header !== null);
    expect(auth.getToken()).toBe(header);
    expect(auth.isCustomToken).toBe(isCustom);
    expect(TestBed.inject(ZunoAuthenticationService).authType).toBe(type);
  });

  it('signs nobody in with a record that was cut short or with a method alone', async () => {
    const { auth } = await startApp();
    localStorage.setItem(`CapacitorStorage.${AuthConstants.AuthTokenStorageKey}`, '{"token":"t');
    localStorage.setItem(`CapacitorStorage.${AuthConstants.AuthMethodStorageKey}`, '"oauth2"');
    await auth.init();
    expect(auth.hasToken).toBe(false);
    expect(auth.getToken()).toBeNull();
  });

  it('begins a sign-in without anything of the user before, also when it fails', async () => {
    const { auth, server, storage } = await startApp({
      method: AuthMethod.PasswordLogin,
      token: { token: 'ana', access_code: 'ana' },
    });
    auth.accessCode = 'ana';
    auth.osConfig = { userId: 1, defaultOperatorId: 7 };
    await storage.set(auth.osAccessSessionKey, auth.osConfig);

    const failures: unknown[] = [];
    auth
      .login(AuthMethod.PasswordLogin, 'bo@pavo.test', 'wrong')
      .subscribe({ error: (error) => failures.push(error) });
    const request = server.expectOne(LOGIN_URL);
    expect([...(request.request.body as FormData)]).toEqual([
      ['email', 'bo@pavo.test'],
      ['password', 'wrong'],
    ]);
    expect(request.request.headers.has('Authorization')).toBe(false);
    request.flush({ detail: 'invalid_username_or_password' }, { status: 400, statusText: 'Bad Request' });

    expect(failures).toEqual([
      expect.objectContaining({ error: { detail: 'invalid_username_or_password' } }),
    ]);
    expect([auth.hasToken, auth.getAccessCode(), auth.osConfig]).toEqual([false, '', null]);
    await vi.waitFor(async () => expect(await auth.getOsInfo()).toBeNull());
    expect(await storage.get(AuthConstants.AuthTokenStorageKey)).toBeNull();
    expect(await storage.get(AuthConstants.AuthAccessCodeStorageKey)).toBeNull();
  });

  it('leaves the sign-in of another tab alone when this one asks for one, and when that fails', async () => {
    const { auth, server, storage } = await startApp();
    await storage.set(AuthConstants.AuthTokenStorageKey, { token: 'ana', signedInAt: 1 });
    await storage.set(AuthConstants.AuthMethodStorageKey, AuthMethod.PasswordLogin);
    await auth.startAuthentication({ url: '/home' });
    expect(await storage.get(AuthConstants.AuthMethodStorageKey)).toBe(AuthMethod.PasswordLogin);

    const failed = vi.fn();
    auth.login(AuthMethod.PasswordLogin, 'ana@pavo.test', 'wrong').subscribe({ error: failed });
    server.expectOne(LOGIN_URL).flush({}, { status: 400, statusText: 'Bad Request' });
    expect(failed).toHaveBeenCalled();
    expect(await storage.get(AuthConstants.AuthTokenStorageKey)).toMatchObject({ token: 'ana' });
  });

  it('keeps a newer access code when a renewed token comes without one', async () => {
    const { auth, server, storage } = await startApp();
    auth.login(AuthMethod.PasswordLogin, 'ana@pavo.test', 'secret').subscribe();
    server.expectOne(LOGIN_URL).flush({ access_token: 'a', refresh_token: 'r1', access_code: 'first' });
    auth.obtainAccessCode().subscribe();
    server.expectOne('https://learning.test/v1/lxp/access-code').flush({ access_code: 'second' });

    auth.refreshToken().subscribe();
    (await requestTo(server, REFRESH_URL)).flush({ access_token: 'b', refresh_token: 'r2' });
    await vi.waitFor(() => expect(auth.getToken()).toBe('Bearer b'));
    expect(auth.getAccessCode()).toBe('second');
    expect(await storage.get(AuthConstants.AuthAccessCodeStorageKey)).toBe('second');
    expect(await storage.get(AuthConstants.AuthTokenStorageKey)).toMatchObject({ access_code: 'first' });
  });

  it('takes the token that another tab has renewed', async () => {
    const token = { access_token: 'old', refresh_token: 'r1', signedInAt: 1 };
    const { auth, server, storage } = await startApp({ method: AuthMethod.PasswordLogin, token });
    await storage.set(AuthConstants.AuthTokenStorageKey, {
      ...token,
      access_token: 'new',
      refresh_token: 'r2',
    });
    const answers: boolean[] = [];
    auth.refreshToken().subscribe((answer) => answers.push(answer));
    await vi.waitFor(() => expect(answers).toEqual([true]));
    expect(auth.getToken()).toBe('Bearer new');
    server.verify();
  });

  it('follows another tab that renews the token, then one that signs somebody else in', async () => {
    const token = { access_token: 'old', refresh_token: 'r1', signedInAt: 1 };
    const { auth, storage } = await startApp({ method: AuthMethod.PasswordLogin, token });
    const reload = vi.fn();
    vi.spyOn(document, 'defaultView', 'get').mockReturnValue({ location: { reload } } as never);
    const renewed = { access_token: 'new', refresh_token: 'r2', signedInAt: 1 };
    await storage.set(AuthConstants.AuthTokenStorageKey, renewed);
    dispatchEvent(new StorageEvent('storage'));
    await vi.waitFor(() => expect(auth.getToken()).toBe('Bearer new'));
    expect(reload).not.toHaveBeenCalled();

    await storage.set(AuthConstants.AuthTokenStorageKey, { ...renewed, signedInAt: 2 });
    dispatchEvent(new StorageEvent('storage'));
    await vi.waitFor(() => expect(reload).toHaveBeenCalledOnce());
  });

  it.each([
    { where: 'another tab', reloads: 1 },
    { where: 'this tab', reloads: 0 },
  ])('starts the page anew when $where has signed out before a renewal', async ({ where, reloads }) => {
    const token = { access_token: 'old', refresh_token: 'r1', signedInAt: 1 };
    const { auth, server, storage } = await startApp({ method: AuthMethod.PasswordLogin, token });
    const reload = vi.fn();
    vi.spyOn(document, 'defaultView', 'get').mockReturnValue({ location: { reload } } as never);
    if (where === 'another tab') await storage.remove(AuthConstants.AuthTokenStorageKey);
    const heard: unknown[] = [];
    auth
      .refreshToken()
      .subscribe({ next: (answer) => heard.push(answer), error: () => heard.push('failed') });
    if (where === 'this tab') auth.logout();
    await vi.waitFor(() => expect(heard).toHaveLength(1));
    expect(reload).toHaveBeenCalledTimes(reloads);
    server.verify();
  });

  it.each([
    { since: 'nothing', isHidden: false },
    { since: 'a sign-out here', isHidden: true },
    { since: 'a sign-out on a later page', isHidden: true },
    { since: 'a switch of operator on a later page', isHidden: true },
  ])('hides a page that a step back brings as it was left, after $since: $isHidden', async (row) => {
    const token = { access_token: 'a', signedInAt: 1 };
    const { auth, storage } = await startApp({ method: AuthMethod.PasswordLogin, token });
    auth.osConfig = { userId: 1, defaultOperatorId: 7 };
    const operator = row.since.startsWith('a switch') ? '8' : '7';
    await storage.set(auth.osAccessSessionKey, { userId: 1, defaultOperatorId: operator });
    const fetchPage = vi.fn(() => new Promise(() => undefined));
    vi.stubGlobal('fetch', fetchPage);
    if (row.since === 'a sign-out here') auth.logout();
    if (row.since === 'a sign-out on a later page') await storage.remove(AuthConstants.AuthTokenStorageKey);

    dispatchEvent(new PageTransitionEvent('pageshow', { persisted: true }));
    await new Promise((resolve) => setTimeout(resolve));
    expect(document.body.style.display === 'none').toBe(row.isHidden);
    expect(fetchPage).toHaveBeenCalledTimes(row.isHidden ? 1 : 0);
    document.body.style.display = '';
  });

  it.each<{ record: Partial<OsAccessConfig>; isAllowed: boolean }>([
    { record: {}, isAllowed: true },
    { record: { defaultOperatorId: 7 }, isAllowed: false },
    { record: { defaultOperatorId: 7, permissions: {} }, isAllowed: true },
    { record: { defaultOperatorId: 7, permissions: { internal: [], 7: needed.slice(1) } }, isAllowed: false },
    { record: { defaultOperatorId: 7, permissions: { internal: [], 7: needed } }, isAllowed: true },
    { record: { defaultOperatorId: 7, permissions: { internal: needed, 7: [] } }, isAllowed: true },
  ])('lets $record onto the operator platform: $isAllowed', async ({ record, isAllowed }) => {
    const token = { access_token: 'a' };
    const { auth, server } = await startApp({ method: AuthMethod.PasswordLogin, token });
    expect(auth.hasOsPermission()).toBe(false);
    expect(auth.hasOsPermission()).toBe(false);
    server.expectOne('https://platform.test/user/permissions').flush({ userId: 1, ...record });
    expect(auth.hasOsPermission()).toBe(isAllowed);
  });

  it('tells the engagement service, and only it, the operator', async () => {
    const { auth, server } = await startApp({ method: AuthMethod.PasswordLogin, token: { token: 't' } });
    auth.updateDefaultOperator('8');
    expect(auth.osConfig).toBeNull();
    auth.osConfig = { userId: 1, defaultOperatorId: 7 };
    auth.updateDefaultOperator('8');

    const urls = ['https://engagement.test/v1/eng/settings', 'https://learning.test/products'];
    const operators = urls.map((url) => {
      TestBed.inject(HttpClient).get(url).subscribe();
      return server.expectOne(url).request.headers.get('OperatorId');
    });
    expect(operators).toEqual(['8', null]);
  });
});
