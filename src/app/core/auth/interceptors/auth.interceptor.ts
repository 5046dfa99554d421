import {
  HttpContextToken,
  HttpErrorResponse,
  HttpEvent,
  HttpHandler,
  HttpInterceptor,
  HttpRequest,
} from '@angular/common/http';
import { Injectable, Injector, inject } from '@angular/core';
import { Observable, catchError, switchMap, tap, throwError, timeout } from 'rxjs';
import { NotificationService } from '../../notifications/notification.service';
import { areCredentialsRefused } from '../../requests/are-credentials-refused';
import { SecondTries } from '../../requests/second-tries';
import { isAddressBelow, isGifAddress } from '../../settings/addresses';
import { environment } from '../../settings/environment';
import { I18nService } from '../../translation/i18n.service';
import { AUTH_SERVICE_TOKEN } from '../auth.service';
import { LogoutService } from '../logout.service';
import { SECURED_REQUEST } from '../oidc/oidc-bearer.interceptor';
import { SessionOverError, SessionService } from '../session.service';

/** Set to true on a POST that changes nothing, so that it may be sent again when no answer came. */
export const READING_REQUEST = new HttpContextToken(() => false);

/** Sent twice, these leave the same behind as sent once. */
const REPEATABLE_METHODS = ['GET', 'HEAD', 'PUT', 'DELETE'];

/** A connection that has died in the meantime would keep the user waiting for minutes. */
export const ANSWER_TIMEOUT_MS = 30_000;

/** What has arrived whole may take the service a while to store. */
const STANDSTILL_TIMEOUT_MS = 2 * ANSWER_TIMEOUT_MS;

type Reply = Observable<HttpEvent<unknown>>;

/** Puts the user's credentials on every request and deals with their refusal, so that no other service has to. */
@Injectable()
export class AuthInterceptor implements HttpInterceptor {
  private readonly auth = inject(AUTH_SERVICE_TOKEN);
  private readonly i18n = inject(I18nService);
  private readonly injector = inject(Injector);
  private readonly notificationService = inject(NotificationService);
  private readonly session = inject(SessionService);

  private readonly secondTries = new SecondTries();

  /** Here a 401 is an answer: the learning service doesn't know the user, or the refresh has failed. */
  private readonly whiteList401 = [environment.operatorsApiEndpoint, environment.refreshTokenEndpoint];

  intercept(original: HttpRequest<unknown>, next: HttpHandler): Reply {
    const isTransfer = movesFile(original);
    const request = original.clone(isTransfer ? { reportProgress: true } : { timeout: ANSWER_TIMEOUT_MS });
    const handle = (authorized: HttpRequest<unknown>) =>
      isTransfer ? next.handle(authorized).pipe(endAtStandstill) : next.handle(authorized);
    if (isOutside(request)) return handle(request);
    const session = this.session.number;
    const isOver = () => session !== this.session.number;
    const send = (authorized: HttpRequest<unknown>) =>
      handle(authorized).pipe(
        tap(() => {
          // A switch of operator must not lose a renewed token. After a sign-out its service drops it.
          if (isOver() && !isRequestWithoutToken(request)) throw new SessionOverError();
        }),
      );
    const resend = () => send(this.addToken(request));

    const sent = this.addToken(request);
    return send(sent).pipe(
      catchError((failure: unknown) => {
        const status = failure instanceof HttpErrorResponse && !isOver() ? failure.status : undefined;
        if (status === 0 && isRepeatable(request) && !isTimeout(failure)) {
          const repeated = request.clone({ reportProgress: true });
          return this.secondTries.make(request.url, failure, () =>
            isOver() ? sessionOver() : send(this.addToken(repeated)),
          );
        }
        if (status === 400) this.handle400Error(failure as HttpErrorResponse);
        if (status === 401 && !this.is401Whitelisted(request)) {
          return this.handle401Error(sent, resend, isOver);
        }
        return throwError(() => failure);
      }),
    );
  }

  private addToken(request: HttpRequest<unknown>): HttpRequest<unknown> {
    const token = this.auth.getToken();
    if (!token || isRequestWithoutToken(request)) return request;
    return request.clone({ setHeaders: { Authorization: token } });
  }

  private handle400Error({ error }: HttpErrorResponse): void {
    if (error?.error === 'invalid_grant') this.logoutUser('auth.error-refreshing-token');
  }

  private handle401Error(sent: HttpRequest<unknown>, resend: () => Reply, isOver: () => boolean): Reply {
    if (!this.auth.hasToken) return this.refuse('auth.unauthorized');
    if (this.auth.isCustomToken) return this.refuse('auth.credentials-expired');
    // Another request has had the token renewed since this one left.
    if (sent.headers.get('Authorization') !== this.auth.getToken()) return resend();

    return this.auth.refreshToken().pipe(
      catchError((failure: unknown) => {
        // Only a refusal ends the sign-in. A bad connection or a busy server passes.
        if (areCredentialsRefused(failure) && !isOver()) this.logoutUser('auth.credentials-expired');
        return throwError(() => failure);
      }),
      switchMap((isRenewed) => {
        if (isOver()) throw new SessionOverError();
        return isRenewed ? resend() : this.refuse('auth.credentials-expired');
      }),
    );
  }

  /** A change of operator that is refused may only need a new token. */
  private is401Whitelisted({ method, url }: HttpRequest<unknown>): boolean {
    return method !== 'PUT' && this.whiteList401.some((path) => url.includes(path));
  }

  private refuse(message: string): Observable<never> {
    this.logoutUser(message);
    return sessionOver();
  }

  private logoutUser(message: string): void {
    this.notificationService.showToast('error', this.i18n.translate(message));
    // Signing out needs nearly every service, and those need this interceptor.
    void this.injector.get(LogoutService).logout();
  }
}

const sessionOver = () => throwError(() => new SessionOverError());

/** Outside services get no credentials, and their refusals say nothing about the sign-in. */
function isOutside({ context, url }: HttpRequest<unknown>): boolean {
  const bases = [environment.ssoAuthority, environment.addDeviceOneSignal];
  return (
    !context.get(SECURED_REQUEST) || bases.some((base) => isAddressBelow(url, base)) || isGifAddress(url)
  );
}

const isRequestWithoutToken = ({ url }: HttpRequest<unknown>) =>
  url.endsWith(environment.refreshTokenEndpoint);

const isRepeatable = ({ context, method }: HttpRequest<unknown>) =>
  REPEATABLE_METHODS.includes(method) || context.get(READING_REQUEST);

/** Up- and downloads take as long as they take, if only something moves. */
const movesFile = ({ body, responseType }: HttpRequest<unknown>) =>
  responseType === 'blob' ||
  (body instanceof FormData && [...body.values()].some((value) => value instanceof File));

const endAtStandstill = timeout<HttpEvent<unknown>, Reply>({
  each: STANDSTILL_TIMEOUT_MS,
  with: () =>
    throwError(() => new HttpErrorResponse({ error: new DOMException('Nothing moves', 'TimeoutError') })),
});

/** Whoever has waited so long rather hears of it than waits as long again. */
const isTimeout = (failure: unknown) =>
  failure instanceof HttpErrorResponse &&
  failure.error instanceof DOMException &&
  failure.error.name === 'TimeoutError';
