import {
  HttpClient,
  HttpContext,
  HttpErrorResponse,
  HttpEventType,
  HttpHeaderResponse,
  HttpHeaders,
  HttpRequest,
} from '@angular/common/http';
import { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { environment } from '../../settings/environment';
import { toasts, useSettings } from '../../testing';
import { AuthConstants, AuthMethod, AuthToken } from '../auth.models';
import { AuthService } from '../auth.service';
import { LogoutService } from '../logout.service';
import { SECURED_REQUEST } from '../oidc/oidc-bearer.interceptor';
import { SessionOverError, SessionService } from '../session.service';
import { REFRESH_URL, SETTINGS, requestTo, startApp } from '../testing/sign-in';
import { ANSWER_TIMEOUT_MS, READING_REQUEST } from './auth.interceptor';

const NEWS = 'https://learning.test/v1/lxp/news';
const SHIFTS = 'https://shifts.test/next';
const OPERATORS = 'https://learning.test/v1/lxp/operators';

const platformToken = { access_token: 'old', refresh_token: 'r1', access_code: 'code' };
const renewed = { access_token: 'new', refresh_token: 'r2' };
const refused = { status: 401, statusText: 'Unauthorized' };

describe('AuthInterceptor', () => {
  useSettings(SETTINGS);
  let auth: AuthService;
  let server: HttpTestingController;

  const signIn = async (token?: AuthToken) => {
    ({ auth, server } = await startApp({ method: AuthMethod.PasswordLogin, token }));
  };
  /** Sends a request and notes what its caller hears. */
  const call = (url: string, method = 'GET', context = new HttpContext()) => {
    const heard: unknown[] = [];
    const caller = TestBed.inject(HttpClient)
      .request(new HttpRequest(method, url, null, { context }))
      .subscribe({
        next: (event) => 'body' in event && heard.push(event.body),
        error: (error: unknown) =>
          heard.push(
            error instanceof SessionOverError ? 'session over' : (error as HttpErrorResponse).status,
          ),
      });
    return { heard, leave: () => caller.unsubscribe() };
  };
  const header = ({ request }: TestRequest) => request.headers.get('Authorization');

  it.each([
    { url: NEWS, sent: 'Bearer old' },
    { url: 'https://files.elsewhere.test/1', sent: 'Bearer old' },
    { url: 'https://gifs.test.elsewhere.test/1', sent: 'Bearer old' },
    { url: 'https://gifs.test/v1/gifs/search', sent: null },
    { url: 'https://media.giphy.com/1.gif', sent: null },
    { url: 'https://onesignal.com/api/v1/players', sent: null },
    { url: 'https://sso.test/connect/userinfo', sent: null },
    { url: 'https://pictures.test/1.jpg', isOutside: true, sent: null },
  ])('sends $sent to $url', async ({ url, isOutside, sent }) => {
    await signIn(platformToken);
    const { heard } = call(url, 'GET', new HttpContext().set(SECURED_REQUEST, !isOutside));
    const request = server.expectOne(url);
    expect(header(request)).toBe(sent);
    if (sent) return;

    request.flush({ error: 'invalid_grant' }, { status: 400, statusText: 'Not ours' });
    expect(heard).toEqual([400]);
    expect(auth.hasToken).toBe(true);
  });

  it('renews the token once for requests refused together and sends them again', async () => {
    await signIn(platformToken);
    const [news, shifts, late] = [call(NEWS), call(SHIFTS), call('https://late.test')];
    const lateRequest = server.expectOne('https://late.test');
    server.expectOne(NEWS).flush(null, refused);
    server.expectOne(SHIFTS).flush(null, refused);

    const refresh = await requestTo(server, REFRESH_URL);
    expect(header(refresh)).toBeNull();
    expect([...(refresh.request.body as FormData)]).toEqual([['refresh_token', 'r1']]);
    refresh.flush(renewed);

    for (const url of [NEWS, SHIFTS]) {
      const again = await requestTo(server, url);
      expect(header(again)).toBe('Bearer new');
      again.flush(url);
    }
    // Its refusal meant the old token.
    lateRequest.flush(null, refused);
    server.expectOne('https://late.test').flush('late');
    expect([news.heard, shifts.heard, late.heard]).toEqual([[NEWS], [SHIFTS], ['late']]);
    server.verify();
  });

  it('goes on with a renewed token that a full device has no room for', async () => {
    await signIn({ ...platformToken, signedInAt: 1 });
    vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
      throw new DOMException('Full', 'QuotaExceededError');
    });
    call(NEWS);
    server.expectOne(NEWS).flush(null, refused);
    (await requestTo(server, REFRESH_URL)).flush(renewed);
    const again = await requestTo(server, NEWS);
    expect(header(again)).toBe('Bearer new');
    again.flush(null);

    call(NEWS);
    server.expectOne(NEWS).flush(null, refused);
    const { request } = await requestTo(server, REFRESH_URL);
    expect([...(request.body as FormData)]).toEqual([['refresh_token', 'r2']]);
  });

  it('goes on renewing for the others when the caller who caused it has left', async () => {
    await signIn(platformToken);
    const [left, waiting] = [call(NEWS), call(SHIFTS)];
    server.expectOne(NEWS).flush(null, refused);
    server.expectOne(SHIFTS).flush(null, refused);
    const refresh = await requestTo(server, REFRESH_URL);
    left.leave();
    refresh.flush(renewed);

    (await requestTo(server, SHIFTS)).flush('shifts');
    expect(waiting.heard).toEqual(['shifts']);
    expect(toasts()).toEqual([]);
  });

  it.each([
    {
      answer: 'a used-up refresh token',
      status: 400,
      body: { error: 'invalid_grant' },
      heard: 400,
      toast: 'Error refreshing the authentication token. Please, login again.',
    },
    {
      answer: 'a refusal',
      status: 401,
      heard: 401,
      toast: 'Your credentials have expired. Please, login again.',
    },
    {
      answer: 'no new refresh token',
      status: 200,
      body: { access_token: 'new' },
      heard: 'session over',
      toast: 'Your credentials have expired. Please, login again.',
    },
    { answer: 'too many requests', status: 429, heard: 429 },
    { answer: 'a broken service', status: 503, heard: 503 },
    { answer: 'no answer', status: 0, heard: 0 },
  ])(
    'signs out once, or not at all, when a refresh meets $answer',
    async ({ status, body = null, heard, toast }) => {
      await signIn(platformToken);
      const calls = [call(NEWS), call(SHIFTS)];
      server.expectOne(NEWS).flush(null, refused);
      server.expectOne(SHIFTS).flush(null, refused);
      const refresh = await requestTo(server, REFRESH_URL);
      expect(refresh.request.timeout).toBe(ANSWER_TIMEOUT_MS);
      if (status) refresh.flush(body, { status, statusText: 'Answer' });
      else refresh.error(new ProgressEvent('error'));

      await vi.waitFor(() => expect(calls.map((request) => request.heard)).toEqual([[heard], [heard]]));
      expect(toasts()).toEqual(toast ? [toast] : []);
      expect(auth.getToken()).toBe(toast ? null : 'Bearer old');
    },
  );

  it.each([
    { user: 'nobody', token: undefined, toast: 'You are not authorized to view this resource.' },
    {
      user: 'a learning-token user',
      token: { token: 't' },
      toast: 'Your credentials have expired. Please, login again.',
    },
  ])('signs out $user at a 401, whatever else is refused with it', async ({ token, toast }) => {
    await signIn(token);
    const calls = [call(NEWS), call(SHIFTS)];
    const requests = [server.expectOne(NEWS), server.expectOne(SHIFTS)];
    for (const request of requests) request.flush(null, refused);
    expect(calls.map(({ heard }) => heard)).toEqual([['session over'], [401]]);
    expect(toasts()).toEqual([toast]);
    await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe('/login'));
    expect(localStorage).toHaveLength(0);
  });

  it('leaves a 401 for the operator list to its caller, but not one for a change of operator', async () => {
    await signIn(platformToken);
    const [list, change] = [call(OPERATORS), call(`${OPERATORS}/7`, 'PUT')];
    server.expectOne(OPERATORS).flush(null, refused);
    expect(list.heard).toEqual([401]);

    server.expectOne(`${OPERATORS}/7`).flush(null, refused);
    (await requestTo(server, REFRESH_URL)).flush(renewed);
    (await requestTo(server, `${OPERATORS}/7`)).flush('changed');
    expect(change.heard).toEqual(['changed']);
  });

  it.each([
    { method: 'GET', sent: 2 },
    { method: 'PUT', sent: 2 },
    { method: 'DELETE', sent: 2 },
    { method: 'PATCH', sent: 1 },
    { method: 'POST', sent: 1 },
    { method: 'POST', isReading: true, sent: 2 },
  ])(
    'sends $method (reading: $isReading) $sent times when no answer comes',
    async ({ method, isReading, sent }) => {
      await signIn(platformToken);
      const { heard } = call(NEWS, method, new HttpContext().set(READING_REQUEST, !!isReading));
      for (let attempt = 0; attempt < sent; attempt++) {
        expect(heard).toEqual([]);
        server.expectOne(NEWS).error(new ProgressEvent('error'));
      }
      expect(heard).toEqual([0]);
      server.verify();
    },
  );

  it.each([
    { isReached: true, heard: ['again', 'again'] },
    { isReached: false, heard: [0, 0] },
  ])(
    'sends one of several requests lost by a service again to find out whether others can arrive: $isReached',
    async (row) => {
      await signIn(platformToken);
      const calls = [call(NEWS), call(OPERATORS)];
      const otherCall = call(SHIFTS);
      for (const url of [NEWS, OPERATORS, SHIFTS]) server.expectOne(url).error(new ProgressEvent('error'));
      server.expectNone(OPERATORS);
      const again = server.expectOne(NEWS);
      if (row.isReached) {
        again.flush('again');
        server.expectOne(OPERATORS).flush('again');
      } else {
        again.error(new ProgressEvent('error'));
      }
      expect(calls.flatMap(({ heard }) => heard)).toEqual(row.heard);
      server.expectOne(SHIFTS).flush('again');
      expect(otherCall.heard).toEqual(['again']);
      server.verify();
    },
  );

  it.each([
    { sign: 'the beginning of an answer', headers: new HttpHeaders(), waitedMs: 0 },
    { sign: 'no answer for two seconds', headers: undefined, waitedMs: 2000 },
  ])('holds up nobody else after $sign', async ({ headers, waitedMs }) => {
    await signIn(platformToken);
    vi.useFakeTimers();
    const [, other] = [call(NEWS), call(OPERATORS)];
    for (const url of [NEWS, OPERATORS]) server.expectOne(url).error(new ProgressEvent('error'));
    const again = server.expectOne(NEWS);
    expect(again.request.reportProgress).toBe(true);
    again.event({ type: HttpEventType.Sent });
    server.expectNone(OPERATORS);
    if (headers) again.event(new HttpHeaderResponse({ headers }));
    vi.advanceTimersByTime(waitedMs);
    server.expectOne(OPERATORS).flush('again');
    expect(other.heard).toEqual(['again']);
    vi.useRealTimers();
  });

  it('counts as deleted what is gone at the second try, as the first answer had got lost', async () => {
    await signIn(platformToken);
    const missing = { status: 404, statusText: 'Not Found' };
    const { heard } = call(NEWS, 'DELETE');
    server.expectOne(NEWS).error(new ProgressEvent('error'));
    server.expectOne(NEWS).flush(null, missing);
    expect(heard).toEqual([null]);

    const other = call(SHIFTS, 'DELETE');
    server.expectOne(SHIFTS).flush(null, missing);
    expect(other.heard).toEqual([404]);
  });

  it('gives up on an answer that takes too long, and leaves it to the user to ask again', async () => {
    await signIn(platformToken);
    for (const method of ['GET', 'POST', 'PATCH']) {
      const { heard } = call(NEWS, method);
      const request = server.expectOne(NEWS);
      expect(request.request.timeout).toBe(ANSWER_TIMEOUT_MS);
      request.error(new DOMException('', 'TimeoutError') as unknown as ProgressEvent);
      expect(heard).toEqual([0]);
    }
    server.verify();
  });

  it('lets an upload take as long as it moves', async () => {
    await signIn(platformToken);
    vi.useFakeTimers();
    const form = new FormData();
    form.set('film', new File(['film'], 'terrace.mp4'));
    const fail = vi.fn();
    TestBed.inject(HttpClient).post(NEWS, form).subscribe({ error: fail });
    const upload = server.expectOne(NEWS);
    expect(upload.request.timeout).toBeUndefined();
    for (let loaded = 0; loaded < 5; loaded++) {
      vi.advanceTimersByTime(ANSWER_TIMEOUT_MS);
      upload.event({ type: HttpEventType.UploadProgress, loaded });
    }
    expect(fail).not.toHaveBeenCalled();
    vi.advanceTimersByTime(3 * ANSWER_TIMEOUT_MS);
    expect(fail).toHaveBeenCalledWith(expect.any(HttpErrorResponse));
    vi.useRealTimers();
  });

  it('keeps every answer to a signed-out user from the next one, and leaves nobody waiting', async () => {
    await signIn(platformToken);
    const [answered, refusedLate, parked] = [call(NEWS), call('https://late.test'), call(SHIFTS)];
    server.expectOne(SHIFTS).flush(null, refused);
    const refresh = await requestTo(server, REFRESH_URL);
    await TestBed.inject(LogoutService).logout();
    auth.login(AuthMethod.PasswordLogin, 'bo@pavo.test', 'secret').subscribe();
    server.expectOne('https://identity.test/api/auth/1/login').flush({ token: 'bo' });

    server.expectOne(NEWS).flush('private');
    server.expectOne('https://late.test').flush(null, refused);
    refresh.flush(renewed);
    await vi.waitFor(() => expect(parked.heard).toEqual(['session over']));
    expect([answered.heard, refusedLate.heard]).toEqual([['session over'], [401]]);
    expect(auth.getToken()).toBe('Token bo');
    expect(toasts()).toEqual([]);
    expect(localStorage.getItem(`CapacitorStorage.${AuthConstants.AuthTokenStorageKey}`)).toContain('"bo"');
    server.verify();
  });

  it('keeps a token that is renewed while the operator changes', async () => {
    await signIn(platformToken);
    const { heard } = call(NEWS);
    server.expectOne(NEWS).flush(null, refused);
    const refresh = await requestTo(server, REFRESH_URL);
    TestBed.inject(SessionService).renew();
    refresh.flush(renewed);

    await vi.waitFor(() => expect(heard).toEqual(['session over']));
    expect(auth.getToken()).toBe('Bearer new');
    server.verify();
  });

  it.each([
    { url: NEWS, sentTo: `${NEWS}/` },
    { url: 'https://identity.test/api', sentTo: 'https://identity.test/api/' },
    { url: 'https://learning.test.elsewhere.test/1', sentTo: 'https://learning.test.elsewhere.test/1' },
    { url: '/v1/lxp/news', sentTo: '/v1/lxp/news/', settings: { apiEndpoint: '' } },
  ])(
    'sends a request for $url to $sentTo where a deployment wants a slash',
    async ({ url, sentTo, settings }) => {
      Object.assign(environment, { suffix: '/', ...settings });
      await signIn(platformToken);
      call(url);
      server.expectOne(sentTo);
    },
  );
});
