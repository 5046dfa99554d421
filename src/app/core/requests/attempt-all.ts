import { EMPTY, Observable, catchError, concat, defer, of, tap, throwError } from 'rxjs';

/** Puts something else in the place of an answer that doesn't come. What came before a failure stays. */
type Attempt = <Answer, StandIn>(
  answer$: Observable<Answer>,
  standIn: StandIn,
) => Observable<Answer | StandIn>;

/**
 * For what is made of several answers, where each failure costs only its own part. The result comes without those
 * parts and then fails too, so that the screen can say that something is missing.
 */
export function attemptAll<Result>(combine: (attempt: Attempt) => Observable<Result>): Observable<Result> {
  return defer(() => {
    const failures: unknown[] = [];
    const attempt: Attempt = (answer$, standIn) =>
      defer(() => {
        let hasAnswer = false;
        return answer$.pipe(
          tap(() => (hasAnswer = true)),
          catchError((failure: unknown) => {
            failures.push(failure);
            return hasAnswer ? EMPTY : of(standIn);
          }),
        );
      });
    const failure$ = defer(() => (failures.length ? throwError(() => failures[0]) : EMPTY));
    return concat(combine(attempt), failure$);
  });
}
