import { HttpErrorResponse } from '@angular/common/http';
import { ObservableInput, OperatorFunction, catchError, of, throwError } from 'rxjs';

/** Goes on with a value when the service refuses to answer: asked again, it would say the same. */
export const ifRefused = <Answer, Other>(value: Other): OperatorFunction<Answer, Answer | Other> =>
  catchError((failure: HttpErrorResponse): ObservableInput<Other> =>
    failure.status >= 400 && failure.status < 500 ? of(value) : throwError(() => failure),
  );
