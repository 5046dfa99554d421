import { Injectable, inject } from '@angular/core';
import { OidcConfiguration, OidcIssuerSettings } from './oidc-configuration';

/** Which provider the next sign-in goes to. */
@Injectable({ providedIn: 'root' })
export class OidcContextService {
  issuer = 'default';
}

@Injectable({ providedIn: 'root' })
export class OidcIssuerResolver {
  private readonly configuration = inject(OidcConfiguration);
  private readonly context = inject(OidcContextService);

  resolveConfiguration(): OidcIssuerSettings {
    const { issuer } = this.context;
    const found = this.configuration.snapshot.issuers.find(({ id }) => id === issuer);
    if (!found) throw new Error(`Unknown issuer with id "${issuer}"`);
    return found;
  }
}
