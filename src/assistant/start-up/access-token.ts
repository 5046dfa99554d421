import { InjectionToken, inject } from '@angular/core';
import { Observable, first, from, of, shareReplay } from 'rxjs';
import { ASSISTANT_CONFIGURATION } from '../configuration.token';

/** The current access token, and each later one. There may be none for a while. */
const ACCESS_TOKEN = new InjectionToken<Observable<string | null | undefined>>('AI:OIDC_TOKEN', {
  providedIn: 'root',
  factory: () => {
    const { tokenFactory } = inject(ASSISTANT_CONFIGURATION).auth;
    const token$: Observable<string | null | undefined> =
      typeof tokenFactory === 'object' ? from(tokenFactory) : of(tokenFactory);
    return token$.pipe(shareReplay(1));
  },
});

/** Waits for a token where there is none. */
export const injectAccessToken = () => inject(ACCESS_TOKEN).pipe(first(Boolean));
