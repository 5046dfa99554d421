import { HttpErrorResponse } from '@angular/common/http';
import { Observable, ReplaySubject, switchMap, tap, throwError } from 'rxjs';

const A_MOMENT_MS = 10_000;

/**
 * Sends again what got no answer, as its connection may have died unnoticed. Of several that are lost together, the
 * others wait for the first: if it is lost again, the services can't be reached, and nobody else needs to try.
 */
export class SecondTries {
  private first?: ReplaySubject<boolean>;

  make<Answer>(failure: unknown, resend: () => Observable<Answer>): Observable<Answer> {
    if (this.first) {
      return this.first.pipe(switchMap((hasArrived) => (hasArrived ? resend() : throwError(() => failure))));
    }
    const first = new ReplaySubject<boolean>(1);
    const forget = () => (this.first = undefined);
    const end = (hasArrived: boolean) => {
      if (hasArrived) forget();
      else setTimeout(forget, A_MOMENT_MS);
      first.next(hasArrived);
      first.complete();
    };
    this.first = first;
    return resend().pipe(
      tap({
        complete: () => end(true),
        error: (error: unknown) => end(!(error instanceof HttpErrorResponse) || error.status !== 0),
        unsubscribe: () => end(true),
      }),
    );
  }
}
