import { HttpInterceptorFn } from '@angular/common/http';
import { asyncScheduler, subscribeOn } from 'rxjs';

/**
 * Sends each request in a task of its own: a page asks for many things at once, and together they would hold it up. What
 * writes goes out at once, as the user may be leaving the page.
 */
export const paceReading: HttpInterceptorFn = (request, next) => {
  const reply$ = next(request);
  return request.method === 'GET' ? reply$.pipe(subscribeOn(asyncScheduler)) : reply$;
};
