import { Location } from '@angular/common';
import { HttpErrorResponse, HttpInterceptorFn, HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { NEVER, Observable, catchError, defer, map, merge, noop, takeUntil, tap, timer } from 'rxjs';
import { AUTH_SERVICE_TOKEN } from '../auth/auth.service';
import { READING_REQUEST } from '../auth/interceptors/auth.interceptor';
import { SessionService } from '../auth/session.service';
import { hasPhoneShell } from '../device/phone-shell';
import { OPERATOR_DATA, StorageService } from '../device/storage.service';
import { pause } from '../device/when-idle';
import { NavigationLinks } from '../navigation/navigation-links';

interface Answer {
  status: number;
  text: string;
}

/** By address without parameters. Null stands for one whose parameters change from time to time. */
type Requests = Record<string, string | null>;

type Pages = Record<string, Requests>;

declare global {
  /** Of `src/first-requests.js`. */
  var firstRequests:
    | {
        /** By request and credentials. */
        answers: Map<string, Promise<Answer>>;
        ask(requests: Requests, credentials: string): void;
      }
    | undefined;
}

interface Memory {
  /** What pages began with that the app was opened at, and under "/" what it begins with itself. */
  starts?: Pages;
  /** What pages began with that were opened from others: part of what they need was in the app. */
  taps?: Pages;
}

const STORAGE_KEY = `${OPERATOR_DATA}first-requests`;
const PAGES_KEPT = 12;
/** By then a page has its first content, on most slow phones too. */
const BEGINNING_MS = 4000;
/** A phone may have slept since it asked. */
const ANSWERS_LAST_MS = 15_000;

/**
 * Remembers what each page begins with. When it is opened again, `src/first-requests.js` asks for that before the page's
 * code runs, and the page finds the answers here.
 */
@Injectable({ providedIn: 'root' })
export class FirstRequests {
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly router = inject(Router);
  private readonly session = inject(SessionService);
  private readonly storage = inject(StorageService);

  /** It may lead on to another page. */
  private readonly openedAddress = withoutParameters(inject(Location).path());
  private page?: string;
  private requests: Requests = {};
  private askedAt = performance.timeOrigin;
  /** Where requests are noted that aren't to be sent. */
  private notes?: Requests;

  /** Asks for what a page is about to ask for that is opened from another one. */
  async askFor(address: string): Promise<void> {
    // What the app starts with has been asked for, but not in a phone's shell, where only the app can tell what it is.
    if (!this.router.navigated && !hasPhoneShell()) return;
    const credentials = this.authService.getToken();
    const page = withoutParameters(address);
    const requests = (await this.recall()).taps?.[page];
    const isOpen = page === withoutParameters(this.router.url); // and asks itself
    if (!requests || !credentials || credentials !== this.authService.getToken() || isOpen) return;
    this.askedAt = Date.now();
    globalThis.firstRequests?.answers.clear();
    globalThis.firstRequests?.ask(requests, credentials);
  }

  /** Notes, but doesn't send, what a page will ask for at once that nobody has opened yet. */
  async foresee(
    address: string,
    getRequests: () => Observable<unknown>[] | Promise<Observable<unknown>[]>,
  ): Promise<void> {
    const session = this.session.number;
    if ((await this.recall()).taps?.[address]) return;
    const requests = merge(...(await getRequests()));
    const notes: Requests = {};
    this.notes = notes;
    requests.subscribe().unsubscribe();
    this.notes = undefined;
    await this.keep('taps', address, notes, session);
  }

  /** Whether the request is only to be noted. */
  note(request: HttpRequest<unknown>): boolean {
    if (this.notes) this.notes[withoutParameters(request.url)] = describe(request);
    return !!this.notes;
  }

  /** An answer serves once, and only exactly the same request of the same user. */
  takeAnswer(request: HttpRequest<unknown>): Promise<Answer> | undefined {
    const answers = globalThis.firstRequests?.answers;
    const credentials = request.headers.get('Authorization');
    if (!credentials || isChange(request) || request.responseType !== 'json') return undefined;
    const text = describe(request);
    this.remember(withoutParameters(request.url), text);
    const answer = answers?.get(text + credentials);
    answers?.delete(text + credentials);
    return Date.now() - this.askedAt < ANSWERS_LAST_MS ? answer : undefined;
  }

  private remember(address: string, request: string): void {
    const page = withoutParameters(this.router.url); // "/" until there is one: what the app itself begins with
    if (page !== this.page) this.begin(page);
    this.requests[address] ??= request;
  }

  private begin(page: string): void {
    // A phone's shell starts with no other page than home, and leads on from there.
    const isFirstPage = this.page === '/' && !hasPhoneShell();
    const isStart = isFirstPage || page === '/';
    const name = isFirstPage ? this.openedAddress : page;
    const requests: Requests = {};
    this.page = page;
    this.requests = requests;
    // The home page shows what it showed last until there are answers, and nobody signs in twice.
    if ([NavigationLinks.Home.link, NavigationLinks.Login.link].includes(page)) return;
    timer(BEGINNING_MS)
      .pipe(takeUntil(this.session.ended$))
      .subscribe(() => void this.keep(isStart ? 'starts' : 'taps', name, requests).catch(noop)); // the device may be full
  }

  /** Not for the next user, nor for another operator. */
  private async keep(way: keyof Memory, page: string, requests: Requests, session = this.session.number) {
    if (!(await this.authService.ownsDevice())) return;
    const memory = await this.recall();
    if (session !== this.session.number) return;
    await this.storage.set(STORAGE_KEY, { ...memory, [way]: add(memory[way], page, requests) });
  }

  private async recall(): Promise<Memory> {
    return (await this.storage.get<Memory>(STORAGE_KEY)) ?? {};
  }
}

function add(pages: Pages = {}, page: string, requests: Requests): Pages {
  const { [page]: former = {}, '/': app, ...others } = pages;
  const latest = Object.fromEntries(Object.entries(others).slice(-PAGES_KEPT));
  for (const [address, request] of Object.entries(former))
    if (requests[address] && requests[address] !== request) requests[address] = null;
  return { ...(app && { '/': app }), ...latest, [page]: requests };
}

const withoutParameters = (address: string) => address.split(/[?#]/)[0];

const isChange = ({ context, method }: HttpRequest<unknown>) =>
  method !== 'GET' && !context.get(READING_REQUEST);

/** Has to be the last one, so that early answers go the way of all others. */
export const takeFirstAnswer: HttpInterceptorFn = (request, next) => {
  const firstRequests = inject(FirstRequests);
  if (firstRequests.note(request)) return NEVER;
  const answer = firstRequests.takeAnswer(request);
  if (isChange(request) && request.headers.has('Authorization')) {
    // Answers tell what was before, also those that were asked for while the change was on its way.
    const forget = () => globalThis.firstRequests?.answers.clear();
    return next(request).pipe(tap({ subscribe: forget, next: forget, error: forget, unsubscribe: forget }));
  }
  if (!answer) return next(request);
  const { url } = request;
  return defer(() => pause().then(() => answer)).pipe(
    catchError((error: unknown) => {
      throw new HttpErrorResponse({ error, url });
    }),
    map((reply) => read(reply, url)),
  );
};

/** All but the credentials. */
function describe(request: HttpRequest<unknown>): string {
  const { headers, method, urlWithParams: url } = request;
  const names = headers.keys().filter((name) => name !== 'Authorization');
  const type = request.detectContentTypeHeader();
  return JSON.stringify({
    method,
    url,
    headers: {
      Accept: 'application/json, text/plain, */*',
      ...(type && { 'Content-Type': type }),
      ...Object.fromEntries(names.map((name) => [name, headers.get(name)])),
    },
    body: request.serializeBody() ?? undefined,
  });
}

/** As Angular reads the answers to its own requests. */
function read({ status, text }: Answer, url: string): HttpResponse<unknown> {
  const isRefused = status >= 400;
  let body: unknown = text || null;
  try {
    if (text) body = JSON.parse(text);
  } catch (error) {
    if (!isRefused) throw new HttpErrorResponse({ status, url, error: { error, text } });
  }
  if (isRefused) throw new HttpErrorResponse({ status, url, error: body });
  return new HttpResponse({ status, url, body });
}
