import { HttpInterceptorFn } from '@angular/common/http';
import { asyncScheduler, defer, subscribeOn } from 'rxjs';

/** For the first content of a page. */
const AT_ONCE = 4;
let askedAtOnce = 0;

/**
 * A page asks for many things at once, and together they would hold it up. So all that reads but the first few is sent
 * in a task of its own. What writes goes out at once, as the user may be leaving the page.
 */
export const paceReading: HttpInterceptorFn = (request, next) => {
  const reply$ = next(request);
  if (request.method !== 'GET') return reply$;
  return defer(() => {
    if (askedAtOnce === AT_ONCE) return reply$.pipe(subscribeOn(asyncScheduler));
    if (!askedAtOnce++) setTimeout(() => (askedAtOnce = 0));
    return reply$;
  });
};
