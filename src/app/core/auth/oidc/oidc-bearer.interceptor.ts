import { HttpContextToken, HttpEvent, HttpHandler, HttpInterceptor, HttpRequest } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Observable } from 'rxjs';
import { isAddressBelow } from '../../settings/addresses';
import { OidcConfiguration } from './oidc-configuration';

/** Set to false on a request to an outside address: it then goes without the user's credentials. */
export const SECURED_REQUEST = new HttpContextToken(() => true);

/** Puts the single-sign-on token on requests to the platform's services that carry no other credentials. */
@Injectable()
export class OidcBearerInterceptor implements HttpInterceptor {
  private readonly configuration = inject(OidcConfiguration);

  intercept(request: HttpRequest<unknown>, next: HttpHandler): Observable<HttpEvent<unknown>> {
    const token = sessionStorage.getItem('access_token');
    if (!token || request.headers.has('Authorization') || !this.isSecured(request)) {
      return next.handle(request);
    }
    return next.handle(request.clone({ setHeaders: { Authorization: `Bearer ${token}` } }));
  }

  private isSecured({ context, url }: HttpRequest<unknown>): boolean {
    const { origins } = this.configuration.snapshot.securedResources;
    return context.get(SECURED_REQUEST) && origins.some((origin) => isAddressBelow(url, origin));
  }
}
