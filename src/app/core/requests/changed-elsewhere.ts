import {
  EMPTY,
  MonoTypeOperatorFunction,
  Observable,
  catchError,
  of,
  switchMap,
  throwError,
  timeout,
} from 'rxjs';
import { isUnanswered } from './is-unanswered';

const PATIENCE_MS = 5000;

/**
 * For what may have been done elsewhere meanwhile, such as on the user's phone. Whatever `look$` finds is told instead of
 * sending it, and nothing follows. A look that fails or takes long holds nobody up.
 */
export const unlessFound =
  <Answer, Found>(
    look$: Observable<Found | undefined>,
    tell: (found: Found) => void,
  ): MonoTypeOperatorFunction<Answer> =>
  (request$) =>
    look$.pipe(
      timeout({ first: PATIENCE_MS }),
      catchError(() => of(undefined)),
      switchMap((found) => {
        if (found === undefined) return request$;
        tell(found);
        return EMPTY;
      }),
    );

/** For what a service refuses once it has been done elsewhere: the same, but the look comes after a refusal. */
export const explainRefusal = <Answer, Found>(
  look$: Observable<Found | undefined>,
  tell: (found: Found) => void,
): MonoTypeOperatorFunction<Answer> =>
  catchError((failure: unknown) => {
    const failure$ = throwError(() => failure);
    return isUnanswered(failure) ? failure$ : failure$.pipe(unlessFound(look$, tell));
  });
