import { HttpErrorResponse, HttpEvent, HttpEventType } from '@angular/common/http';
import { Observable, ReplaySubject, switchMap, tap, throwError } from 'rxjs';

const A_MOMENT_MS = 10_000;
const PATIENCE_MS = 2000;

type Reply = Observable<HttpEvent<unknown>>;

/**
 * Sends again what got no answer, as its connection may have died unnoticed. Of several that are lost together, the
 * others wait a little for the first: if it is lost again, the service can't be reached, and nobody else needs to try.
 */
export class SecondTries {
  /** By the origins of the services. */
  private readonly firsts = new Map<string, ReplaySubject<boolean>>();

  /** The request has to report its progress: others go on as soon as an answer begins, however long that is. */
  make(url: string, failure: unknown, resend: () => Reply): Reply {
    const { origin } = new URL(url, location.href);
    const earlier = this.firsts.get(origin);
    if (earlier) {
      return earlier.pipe(switchMap((hasArrived) => (hasArrived ? resend() : throwError(() => failure))));
    }
    const first = new ReplaySubject<boolean>(1);
    const forget = () => this.firsts.delete(origin);
    const patience = setTimeout(() => end(true), PATIENCE_MS);
    const end = (hasArrived: boolean) => {
      if (this.firsts.get(origin) !== first) return;
      clearTimeout(patience);
      if (hasArrived) forget();
      else setTimeout(forget, A_MOMENT_MS);
      first.next(hasArrived);
      first.complete();
    };
    this.firsts.set(origin, first);
    return resend().pipe(
      tap({
        next: ({ type }) => {
          if (type !== HttpEventType.Sent && type !== HttpEventType.UploadProgress) end(true);
        },
        error: (error: unknown) => end(!(error instanceof HttpErrorResponse) || error.status !== 0),
        unsubscribe: () => end(true),
      }),
    );
  }
}
