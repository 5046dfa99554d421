import { HTTP_INTERCEPTORS, provideHttpClient, withInterceptorsFromDi } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { provideRouter } from '@angular/router';
import { StorageService } from '../../device/storage.service';
import { DeletionInterceptor } from '../../requests/deletion.interceptor';
import { provideTexts } from '../../testing';
import { AuthConstants, AuthMethod, AuthToken } from '../auth.models';
import { AuthService } from '../auth.service';
import { AuthInterceptor } from '../interceptors/auth.interceptor';
import { OperatorIdInterceptor } from '../interceptors/operator-id.interceptor';
import { UrlSuffixInterceptor } from '../interceptors/url-suffix.interceptor';
import { oidcConfigFactory } from '../oidc-config';
import { OidcSettings } from '../oidc/oidc-configuration';
import { provideOidcAuthentication } from '../oidc/provide-oidc-authentication';

@Component({ template: '', changeDetection: ChangeDetectionStrategy.OnPush })
class PageComponent {}

export const SETTINGS = {
  apiEndpoint: 'https://learning.test',
  engagementApiEndpoint: 'https://engagement.test',
  orvelOSApiEndpoint: 'https://platform.test',
  identityServerEndpoint: 'https://identity.test',
  giphlyApiEndpoint: 'https://gifs.test',
  ssoAuthority: 'https://sso.test',
  ssoClientId: 'orvel-pavo',
  ssoRedirectUrl: 'https://pavo.test/auth/callback',
};

export const REFRESH_URL = 'https://identity.test/api/auth/1/refresh';

/** Where the provider's pages would have opened. */
export const openedPages: string[] = [];

function oidcSettings(): OidcSettings {
  const settings = oidcConfigFactory();
  settings.issuers[0].openUri = (uri) => openedPages.push(uri);
  settings.issuers[0].showDebugInformation = false;
  return { ...settings, disableAutoSetup: true };
}

/** The app's sign-in as it stands after the start on a device that holds this. */
export async function startApp(stored: { method?: AuthMethod; token?: AuthToken } = {}) {
  TestBed.configureTestingModule({
    providers: [
      provideHttpClient(withInterceptorsFromDi()),
      provideHttpClientTesting(),
      { provide: HTTP_INTERCEPTORS, useClass: AuthInterceptor, multi: true },
      { provide: HTTP_INTERCEPTORS, useClass: UrlSuffixInterceptor, multi: true },
      { provide: HTTP_INTERCEPTORS, useClass: OperatorIdInterceptor, multi: true },
      { provide: HTTP_INTERCEPTORS, useClass: DeletionInterceptor, multi: true },
      provideOidcAuthentication(oidcSettings),
      provideRouter([{ path: '**', component: PageComponent }]),
      provideTexts(),
    ],
  });
  const storage = TestBed.inject(StorageService);
  await storage.set(AuthConstants.AuthMethodStorageKey, stored.method);
  await storage.set(AuthConstants.AuthTokenStorageKey, stored.token);
  const auth = TestBed.inject(AuthService);
  await auth.init();
  return { auth, server: TestBed.inject(HttpTestingController), storage };
}

/** A call that leaves after a few steps of its own. */
export const requestTo = (server: HttpTestingController, url: string) =>
  vi.waitFor(() => server.expectOne(url));
