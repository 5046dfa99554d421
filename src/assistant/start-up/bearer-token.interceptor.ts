import { HttpInterceptorFn } from '@angular/common/http';
import { switchMap } from 'rxjs';
import { injectAccessToken } from './access-token';

export const bearerTokenInterceptor: HttpInterceptorFn = (request, next) =>
  injectAccessToken().pipe(
    switchMap((token) => next(request.clone({ setHeaders: { Authorization: `Bearer ${token}` } }))),
  );
