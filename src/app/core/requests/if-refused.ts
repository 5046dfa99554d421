import { HttpErrorResponse } from '@angular/common/http';
import { ObservableInput, OperatorFunction, catchError, of, throwError } from 'rxjs';

/** Whether a service has understood a request and won't do it: asked again, it would say the same. */
export const isRefused = (failure: unknown): boolean =>
  failure instanceof HttpErrorResponse && failure.status >= 400 && failure.status < 500;

/** Goes on with a value when the service refuses to answer. */
export const ifRefused = <Answer, Other>(value: Other): OperatorFunction<Answer, Answer | Other> =>
  catchError((failure: unknown): ObservableInput<Other> =>
    isRefused(failure) ? of(value) : throwError(() => failure),
  );
