import { HttpErrorResponse } from '@angular/common/http';
import { Observable, catchError, defer, throwError } from 'rxjs';

/** A call of the hosted service's client, which fails as those of all other services do. */
export const ask = <Answer>(call: () => Promise<Answer>): Observable<Answer> =>
  defer(call).pipe(
    catchError((error: Error) =>
      throwError(() => new HttpErrorResponse({ error, statusText: error.message })),
    ),
  );
