import { Injectable, InjectionToken, Provider, inject } from '@angular/core';
import { Observable, map, of } from 'rxjs';
import { AuthorizationConfiguration, OidcSettings } from './oidc-configuration';

/** The name of a permission, or a rule made of names. */
export type AuthorizationQuery = string | { and?: AuthorizationQuery[]; or?: AuthorizationQuery[] };

/** The user's permissions. Where nobody provides them, everything is allowed. */
export const PERMISSIONS_CONTEXT = new InjectionToken<Observable<readonly string[]>>('PERMISSIONS_CONTEXT');

export abstract class AbstractAuthorizationService {
  abstract check(query: AuthorizationQuery): Observable<boolean>;
}

@Injectable()
export class AuthorizationService extends AbstractAuthorizationService {
  private readonly permissions$ = inject(PERMISSIONS_CONTEXT, { optional: true });

  check(query: AuthorizationQuery): Observable<boolean> {
    return this.permissions$?.pipe(map((permissions) => isSatisfied(query, permissions))) ?? of(true);
  }
}

function isSatisfied(query: AuthorizationQuery, permissions: readonly string[]): boolean {
  if (typeof query === 'string') return permissions.includes(query);
  if (query?.and) return query.and.every((member) => isSatisfied(member, permissions));
  if (query?.or) return query.or.some((member) => isSatisfied(member, permissions));
  console.error('Unknown authorization query', JSON.stringify(query, null, 2));
  return false;
}

export function provideAuthorization(settings: () => OidcSettings): Provider[] {
  return [
    { provide: AuthorizationConfiguration, useFactory: () => new AuthorizationConfiguration(settings()) },
    { provide: AbstractAuthorizationService, useClass: AuthorizationService },
  ];
}
