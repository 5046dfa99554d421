import { HttpErrorResponse } from '@angular/common/http';
import { Observable, catchError, defer, throwError } from 'rxjs';

/** A call of the hosted service's client, which fails as those of all other services do, with what it has to say. */
export const ask = <Answer>(call: () => Promise<Answer>): Observable<Answer> =>
  defer(call).pipe(
    catchError((error: Error) =>
      throwError(() => Object.assign(new HttpErrorResponse({ error }), { message: error.message })),
    ),
  );
