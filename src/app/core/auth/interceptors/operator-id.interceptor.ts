import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Observable } from 'rxjs';
import { isAddressBelow } from '../../settings/addresses';
import { environment } from '../../settings/environment';
import { AUTH_SERVICE_TOKEN } from '../auth.service';

/** Tells the engagement service which operator the user works for. */
@Injectable()
export class OperatorIdInterceptor implements HttpInterceptor {
  private readonly auth = inject(AUTH_SERVICE_TOKEN);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const operatorId = this.auth.osConfig?.defaultOperatorId;
    const isMeant = isAddressBelow(request.url, environment.engagementApiEndpoint);
    return next.handle(isMeant && operatorId ? this.addId(request, operatorId) : request);
  }

  private addId(request: HttpRequest<unknown>, operatorId: string | number): HttpRequest<unknown> {
    return request.clone({ setHeaders: { OperatorId: String(operatorId) } });
  }
}
