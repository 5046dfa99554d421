import {
  HttpErrorResponse,
  HttpEvent,
  HttpHandler,
  HttpInterceptor,
  HttpRequest,
  HttpResponse,
} from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable, catchError, of } from 'rxjs';
import { isUnanswered } from './is-unanswered';

/** What was to be deleted, and is gone when it is to be deleted again: only the first answer had got lost. */
@Injectable()
export class DeletionInterceptor implements HttpInterceptor {
  private readonly unanswered = new Set<string>();

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const { method, urlWithParams: url } = request;
    if (method !== 'DELETE') return next.handle(request);
    return next.handle(request).pipe(
      catchError((failure: HttpErrorResponse) => {
        if (failure.status === 404 && this.unanswered.has(url))
          return of(new HttpResponse({ status: 204, url }));
        if (isUnanswered(failure)) this.unanswered.add(url);
        throw failure;
      }),
    );
  }
}
