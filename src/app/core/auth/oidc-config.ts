import { Injector, inject } from '@angular/core';
import { loadAnewAtLast } from '@shared/load-anew';
import { openInWebView } from '../device/in-app-browser';
import { hasPhoneShell } from '../device/phone-shell';
import { environment } from '../settings/environment';
import { I18nService } from '../translation/i18n.service';
import { OidcSettings } from './oidc/oidc-configuration';

export enum OidcIssuer {
  OrvelOS = 'default',
}

export function oidcConfigFactory(): OidcSettings {
  const injector = inject(Injector);
  // Requests for texts pass through an interceptor that needs these settings.
  const closeText = () => injector.get(I18nService).translate('common.close');
  return {
    issuers: [
      {
        id: OidcIssuer.OrvelOS,
        issuer: environment.ssoAuthority,
        clientId: environment.ssoClientId,
        redirectUri: environment.ssoRedirectUrl,
        redirectUriAsPostLogoutRedirectUriFallback: false,
        responseType: 'code',
        scope: environment.ssoScopes,
        openUri: hasPhoneShell()
          ? (uri) => void openInAppBrowser(uri, closeText()).catch(() => goOnWithout(uri))
          : openInSameWindow,
        showDebugInformation: !environment.production,
        useSilentRefresh: false,
        requestAccessToken: true,
      },
    ],
    securedResources: {
      origins: [
        environment.apiEndpoint,
        environment.orvelOSApiEndpoint,
        environment.engagementApiEndpoint,
        environment.kivApiEndpoint,
        environment.complianceApiEndpoint,
      ],
    },
    disableAutoSetup: false,
    unauthorizedUrl: '/unauthorized',
    unauthenticatedUrl: '/unauthenticated',
  };
}

function openInSameWindow(uri: string): void {
  location.href = uri;
}

/** On a phone the provider's pages open over the app, which takes over when they lead back to it. */
async function openInAppBrowser(uri: string, closeButtonText: string): Promise<void> {
  const { InAppBrowser } = await import('@capacitor/inappbrowser');

  // The browser tells of a page when it has loaded, not before, and never of the first: `handOver` sees to that.
  const arrival = await InAppBrowser.addListener('browserPageNavigationCompleted', async ({ url = '' }) => {
    await opening; // an iPhone closes nothing that is still on its way up
    if (endsSession(uri) && isOurs(url)) await close();
    if (endsSession(uri) || !url.startsWith(environment.ssoRedirectUrl)) return;
    const { pathname, search } = new URL(url);
    await stopListening(); // or the closing would be taken for the user's
    location.href = pathname + search;
    await close();
  });
  const closing = await InAppBrowser.addListener('browserClosed', () => {
    void stopListening();
    goOnWithout(uri);
  });
  const close = () => InAppBrowser.close().catch(() => undefined); // the user has been quicker
  const stopListening = () => Promise.all([arrival.remove(), closing.remove()]);

  const opening = openInWebView(uri, closeButtonText);
  await opening;
}

/** For a provider's page that has been closed, or can't be opened. */
function goOnWithout(uri: string): void {
  if (endsSession(uri)) void loadAnewAtLast();
  // As a browser tells that the user has gone back: whoever has waited for the sign-in hears of it.
  else dispatchEvent(new Event('pageshow'));
}

const endsSession = (uri: string) => uri.includes('connect/endsession');

/** Whether the provider's pages have led on to the app, which would open there a second time. */
const isOurs = (url: string) =>
  url.startsWith(new URL(environment.ssoRedirectUrl).origin) && !url.startsWith(environment.ssoAuthority);
