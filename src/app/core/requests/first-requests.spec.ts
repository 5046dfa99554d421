import { Location } from '@angular/common';
import {
  HttpClient,
  HttpContext,
  HttpErrorResponse,
  HttpRequest,
  provideHttpClient,
  withInterceptors,
} from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { AUTH_SERVICE_TOKEN } from '../auth/auth.service';
import { READING_REQUEST } from '../auth/interceptors/auth.interceptor';
import { SessionService } from '../auth/session.service';
import { StorageService } from '../device/storage.service';
import { FirstRequests, takeFirstAnswer } from './first-requests';

const ROOMS = 'https://engagement.test/rooms';
const SHIFTS = 'https://shifts.test/search';
const KEY = 'operator.first-requests';

type Pages = Record<string, Record<string, string | null>>;
type Answers = NonNullable<typeof globalThis.firstRequests>['answers'];

const router = { navigated: true, url: '/' };
let server: HttpTestingController;

beforeEach(() => {
  vi.useFakeTimers({ now: performance.timeOrigin + 3000 });
  startApp();
});
afterEach(() => (globalThis.firstRequests = undefined));

function startApp(): void {
  router.url = '/';
  TestBed.resetTestingModule();
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptors([takeFirstAnswer])),
      provideHttpClientTesting(),
      {
        provide: AUTH_SERVICE_TOKEN,
        useValue: { getToken: () => 'Bearer ana', ownsDevice: async () => true },
      },
      { provide: Router, useValue: router },
      { provide: Location, useValue: { path: () => '/feed/all?room=7' } }, // which leads on to the feed
    ],
  });
  server = TestBed.inject(HttpTestingController);
}

interface Sent {
  method?: string;
  address?: string;
  body?: unknown;
  user?: string;
  operator?: string;
}

function send({ method = 'GET', address = ROOMS, body = null, user = 'ana', operator = '101' }: Sent = {}) {
  const headers = { Authorization: `Bearer ${user}`, OperatorId: operator };
  const context = new HttpContext().set(READING_REQUEST, address === SHIFTS);
  const request = new HttpRequest(method, address, body, { context }).clone({ setHeaders: headers });
  const heard = vi.fn();
  TestBed.inject(HttpClient)
    .request(request)
    .subscribe({ next: (event) => 'body' in event && heard(event.body), error: heard });
  return heard;
}

/** What the device keeps of the beginning of pages. */
async function remembered(way: 'starts' | 'taps' = 'starts'): Promise<Pages> {
  await vi.advanceTimersByTimeAsync(5000);
  return (await TestBed.inject(StorageService).get<Record<string, Pages>>(KEY))?.[way] ?? {};
}

/** Opens the app anew, for which `src/first-requests.js` has asked what it begins with. */
async function openAgain(answer: Promise<{ status: number; text: string }>): Promise<void> {
  answer.catch(() => undefined); // the app hears of it
  const answers: Answers = new Map();
  const ask = (requests: object, credentials: string) => {
    for (const request of Object.values(requests)) answers.set(request + credentials, answer);
  };
  Object.values(await remembered()).forEach((page) => ask(page, 'Bearer ana'));
  globalThis.firstRequests = { answers, ask };
  vi.setSystemTime(performance.timeOrigin + 3000);
  startApp();
}

const answered = (text = '["Bar"]', status = 200) => Promise.resolve({ status, text });

it('answers once, without asking again', async () => {
  send();
  send({ method: 'POST', address: SHIFTS, body: { units: [1] } });
  await openAgain(answered());

  const heard = [send(), send({ method: 'POST', address: SHIFTS, body: { units: [1] } })];
  await vi.waitFor(() => heard.forEach((each) => expect(each).toHaveBeenCalledWith(['Bar'])));
  server.verify();
  send();
  server.expectOne(ROOMS);
});

it.each<{ case: string; sent?: Sent; before?: () => void }>([
  { case: 'somebody else', sent: { user: 'bo' } },
  { case: 'another operator', sent: { operator: '102' } },
  { case: 'another page of a list', sent: { address: `${ROOMS}?page=2` } },
  { case: 'after a change', before: () => send({ method: 'POST', address: ROOMS, body: {} }) },
  {
    case: 'after a change during which a tap has asked',
    before: () => {
      const { answers } = globalThis.firstRequests!;
      const asked = [...answers];
      send({ method: 'POST', body: {} });
      for (const [request, answer] of asked) answers.set(request, answer);
      server.expectOne({ method: 'POST' }).error(new ProgressEvent('error')); // the list tells whether it has arrived
    },
  },
  { case: 'after a sleep', before: () => vi.setSystemTime(performance.timeOrigin + 60_000) },
])('asks itself for $case', async ({ sent, before }) => {
  send();
  await openAgain(answered());
  before?.();
  const { address = ROOMS } = sent ?? {};
  send(sent);
  server.expectOne({ method: 'GET', url: address });
});

it.each([
  {
    case: 'a refusal',
    answer: () => answered('{"detail":"expired"}', 401),
    status: 401,
    error: { detail: 'expired' },
  },
  { case: 'a page of the network', answer: () => answered('<html>'), status: 200, error: { text: '<html>' } },
  {
    case: 'a lost connection',
    answer: () => Promise.reject(new TypeError('lost')),
    status: 0,
    error: { message: 'lost' },
  },
])('hands on $case', async ({ answer, error, status }) => {
  send();
  await openAgain(answer());
  const heard = send();
  await vi.waitFor(() => expect(heard).toHaveBeenCalled());
  const [failure] = heard.mock.calls[0] as [HttpErrorResponse];
  expect(failure).toMatchObject({ status, error });
  server.verify();
});

it('remembers what the app and each of the last pages begin with', async () => {
  const addresses = async (way?: 'taps') =>
    Object.entries(await remembered(way)).map(([page, requests]) => [page, ...Object.keys(requests)]);
  send({ address: '/me' });
  router.url = '/feed?room=7';
  send();
  router.url = '/schedule';
  send({ address: '/days' });
  expect(await addresses()).toEqual([
    ['/', '/me'],
    ['/feed/all', ROOMS],
  ]);
  expect(await addresses('taps')).toEqual([['/schedule', '/days']]);

  for (let page = 0; page < 30; page++) {
    router.url = `/feed/${page}`;
    send();
  }
  const names = Object.keys(await remembered('taps'));
  expect(names.length).toBeLessThan(20);
  expect(names).toContain('/feed/29');
});

it('does not take for a page what the app asks for at a sign-in on the way there', async () => {
  for (const url of ['/login', '/feed/all']) {
    router.url = url;
    send({ address: `/for${url}` });
  }
  expect(Object.entries(await remembered('taps'))).toMatchObject([['/feed/all', { '/for/feed/all': {} }]]);
});

it('does not ask in advance for what is different each time', async () => {
  for (const time of [1, 2, 2]) {
    send({ address: `${ROOMS}?from=${time}` });
    await remembered();
    startApp();
  }
  expect(await remembered()).toEqual({ '/': { [ROOMS]: null } });
});

it('asks at a tap for what the page began with the last time', async () => {
  const open = async (page: string) => {
    await TestBed.inject(FirstRequests).askFor(`${page}?room=7`);
    router.url = page;
    return send();
  };
  await openAgain(answered());
  send({ address: '/me' });
  for (const page of ['/home', '/feed', '/schedule']) await open(page);
  expect(server.match(ROOMS)).toHaveLength(3);
  await remembered();

  const heard = await open('/feed');
  await vi.waitFor(() => expect(heard).toHaveBeenCalledWith(['Bar']));
  await TestBed.inject(FirstRequests).askFor('/schedule');
  vi.advanceTimersByTime(60_000);
  router.url = '/schedule';
  send();
  server.expectOne(ROOMS); // the answer is too old

  const request = TestBed.inject(FirstRequests).askFor('/feed');
  router.url = '/feed'; // before the device has told what it remembers
  await request;
  expect(globalThis.firstRequests?.answers.size).toBe(0);
});

it('asks at the first tap for what the page will ask for', async () => {
  await openAgain(answered());
  const http = TestBed.inject(HttpClient);
  const headers = { Authorization: 'Bearer ana', OperatorId: '101' };
  await TestBed.inject(FirstRequests).foresee('/feed', () => [http.get(ROOMS, { headers })]);
  server.verify(); // nothing has been sent

  await TestBed.inject(FirstRequests).askFor('/feed');
  router.url = '/feed';
  const heard = send();
  await vi.waitFor(() => expect(heard).toHaveBeenCalledWith(['Bar']));
});

it('leaves nothing behind for the next user', async () => {
  send();
  const foreseeing = TestBed.inject(FirstRequests).foresee('/feed', () => []);
  TestBed.inject(SessionService).renew();
  await foreseeing;
  expect(await remembered()).toEqual({});
  expect(await remembered('taps')).toEqual({});
});
