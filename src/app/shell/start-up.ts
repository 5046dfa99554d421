import { Injector, inject, runInInjectionContext } from '@angular/core';
import { Event, NavigationEnd, Router } from '@angular/router';
import { delayWhen, distinctUntilChanged, filter, first, fromEvent, map, of, shareReplay, timer } from 'rxjs';
import {
  AbstractAuthenticationService,
  AuthService,
  FirebaseService,
  I18nService,
  SoundCloudService,
  afterFirstPage,
  environment,
  initVideoPlayerApi,
} from '@app/core';
import { QzvAILanguages, QzvAIProducts } from '../../assistant/vocabulary';

const TOKEN_INTERVAL_MS = 10_000;

const isPageOpened = (event: Event) => event instanceof NavigationEnd;

/** The first navigation has to know whether somebody is signed in. The version check only follows it. */
export function initRemoteConfigAndAuth(): Promise<void> {
  const injector = inject(Injector);
  inject(Router)
    .events.pipe(filter(isPageOpened))
    .subscribe(() => injector.get(FirebaseService).manageRemoteConfiguration());
  return inject(AuthService).init();
}

/** Nothing is drawn before the texts are there. */
export async function initLocalesAndTranslations(): Promise<void> {
  const i18n = inject(I18nService);
  await i18n.init();
  i18n.translationLoaded.next(true);
}

/** Players wait for the interface themselves, so the first page does not. */
export function initPlayers(): void {
  const soundCloudService = inject(SoundCloudService);
  afterFirstPage(inject(Router), () => {
    void initVideoPlayerApi();
    void soundCloudService.addSoundCloudScript();
  });
}

/** Only a deployment with a key reports anything. */
export function initTelemetry(): void {
  if (!environment.applicationInsightsInstrumentationKey) return;
  const injector = inject(Injector);
  afterFirstPage(inject(Router), async () => {
    const { startTelemetry } = await import('./telemetry');
    runInInjectionContext(injector, startTelemetry);
  });
}

/** The assistant knows its users by single sign-on alone. Its script may arrive after the app has started. */
export function initAssistantAfterSso(): void {
  const router = inject(Router);
  const pageLoaded = () => (document.readyState === 'complete' ? of(true) : fromEvent(window, 'load'));
  inject(AbstractAuthenticationService)
    .authenticated.pipe(first(Boolean), delayWhen(pageLoaded))
    .subscribe(() => afterFirstPage(router, startAssistant));
}

const startAssistant = () =>
  void globalThis.initializeAssistant?.({
    apiBaseUrl: environment.aiEndpoint,
    lang: QzvAILanguages.EN,
    app: QzvAIProducts.ORVEL_PAVO,
    auth: { issuer: environment.ssoAuthority, tokenFactory: currentToken() },
  });

/** The client library renews the token without telling anybody outside the app. */
const currentToken = () =>
  timer(0, TOKEN_INTERVAL_MS).pipe(
    map(() => sessionStorage.getItem('access_token')),
    distinctUntilChanged(),
    shareReplay(1),
  );
