import { HttpErrorResponse } from '@angular/common/http';
import { Observable, catchError, defer } from 'rxjs';

/** What the client throws: a refusal has a status, a call without an answer has none. */
type ClientError = Error & { isAxiosError?: boolean; status?: number };

/** A call of the hosted service's client, which fails as those of all other services do, with what it has to say. */
export const ask = <Answer>(call: () => Promise<Answer>): Observable<Answer> =>
  defer(call).pipe(
    catchError((error: ClientError) => {
      const { isAxiosError, message, status } = error;
      if (!isAxiosError && !status) throw error; // it isn't the connection's fault
      throw Object.assign(new HttpErrorResponse({ error, status }), { message });
    }),
  );
