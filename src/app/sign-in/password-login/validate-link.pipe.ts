import { HttpClient, HttpContext } from '@angular/common/http';
import { Pipe, PipeTransform, inject } from '@angular/core';
import { Observable, catchError, map, of } from 'rxjs';
import { SECURED_REQUEST } from '@app/core';

/** The address of a background picture, or of the app's own where there is no such picture. */
@Pipe({ name: 'validateLink' })
export class ValidateLinkPipe implements PipeTransform {
  private readonly http = inject(HttpClient);

  transform(address: string, isPhone: boolean): Observable<string> {
    const builtIn = `/assets/images/login/background-${isPhone ? 'mobile' : 'desktop'}.webp`;
    if (!address || address === builtIn) return of(builtIn);
    const context = new HttpContext().set(SECURED_REQUEST, false);
    return this.http.get(address, { context, observe: 'response', responseType: 'blob' }).pipe(
      map(({ status }) => (status === 200 ? address : builtIn)),
      catchError(() => of(builtIn)),
    );
  }
}
