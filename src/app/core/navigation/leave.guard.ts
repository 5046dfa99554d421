import { CanDeactivateFn, MaybeAsync } from '@angular/router';
import { defaultIfEmpty, isObservable } from 'rxjs';

/** A page that the user leaves only when it says so: it may ask, or store something first. */
export interface GuardedPage {
  /** A method or a signal. An observable that ends without an answer keeps the user. */
  canLeave: () => MaybeAsync<boolean>;
}

/** For `canDeactivate` of routes whose pages may be guarded. While the app shows no pages, there is none to ask. */
export const leaveGuard: CanDeactivateFn<Partial<GuardedPage> | null> = (page) => {
  const answer = page?.canLeave?.() ?? true;
  return isObservable(answer) ? answer.pipe(defaultIfEmpty(false)) : answer;
};
