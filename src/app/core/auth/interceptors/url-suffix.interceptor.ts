import { HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { Observable } from 'rxjs';
import { isAddressBelow } from '../../settings/addresses';
import { environment } from '../../settings/environment';

/**
 * Some deployments of the learning service and the identity server want every address to end alike. Where such a
 * base address is empty, the service lies behind the app's own origin and every address counts as below it.
 */
@Injectable()
export class UrlSuffixInterceptor implements HttpInterceptor {
  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const bases = [environment.apiEndpoint, environment.identityServerEndpoint];
    const isMeant = bases.some((base) => !base || isAddressBelow(request.url, base));
    return next.handle(isMeant && environment.suffix ? this.addSlash(request) : request);
  }

  private addSlash(request: HttpRequest<unknown>): HttpRequest<unknown> {
    return request.clone({ url: request.url + environment.suffix });
  }
}
