import {
  HTTP_INTERCEPTORS,
  provideHttpClient,
  withInterceptors,
  withInterceptorsFromDi,
} from '@angular/common/http';
import {
  ApplicationConfig,
  ErrorHandler,
  inject,
  provideAppInitializer,
  provideBrowserGlobalErrorListeners,
} from '@angular/core';
import { REMOVE_STYLES_ON_COMPONENT_DESTROY } from '@angular/platform-browser';
import {
  RouteReuseStrategy,
  provideRouter,
  withComponentInputBinding,
  withDisabledInitialNavigation,
  withNavigationErrorHandler,
  withRouterConfig,
} from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { ChatService } from '@app/chat';
import { SearchService } from '@app/company';
import {
  AuthInterceptor,
  CHAT_CONNECTION_TOKEN,
  DeletionInterceptor,
  KIV_STAFF_SERVICE_TOKEN,
  OperatorIdInterceptor,
  SecondTapService,
  UrlSuffixInterceptor,
  oidcConfigFactory,
  provideOidcAuthentication,
  takeFirstAnswer,
} from '@app/core';
import { GiveRecognitionService } from '@app/engagement';
import { CalendarDateService } from '@app/learning';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { KivUserDataService } from '@app/time-and-attendance';
import { CALENDAR_DATE_SERVICE_TOKEN, CHAT_SERVICE_TOKEN, SEARCH_SERVICE_TOKEN } from '@app/ui';
import { RECOGNITION_SERVICE_TOKEN } from '@app/widgets';
import { APP_ROUTES } from './app.routes';
import { keepFrames } from './keep-frames';
import { handleNavigationError } from './navigation-error-handler';
import { paceReading } from './pace-reading';
import {
  initAssistantAfterSso,
  initLocalesAndTranslations,
  initPlayers,
  initRemoteConfigAndAuth,
  initTelemetry,
} from './start-up';
import { SessionRouteReuse } from './session-route-reuse';
import { TelemetryErrorHandler } from './telemetry-error-handler';

export const APP_CONFIG: ApplicationConfig = {
  providers: [
    provideBrowserGlobalErrorListeners(),
    provideRouter(
      APP_ROUTES,
      withComponentInputBinding(),
      withDisabledInitialNavigation(),
      withNavigationErrorHandler(handleNavigationError),
      // Whoever goes back and then stays on a page after all finds the way back as it was.
      withRouterConfig({ canceledNavigationResolution: 'computed' }),
    ),
    { provide: RouteReuseStrategy, useExisting: SessionRouteReuse },
    provideHttpClient(withInterceptorsFromDi(), withInterceptors([paceReading, takeFirstAnswer])),
    { provide: HTTP_INTERCEPTORS, useClass: AuthInterceptor, multi: true },
    { provide: HTTP_INTERCEPTORS, useClass: UrlSuffixInterceptor, multi: true },
    { provide: HTTP_INTERCEPTORS, useClass: OperatorIdInterceptor, multi: true },
    { provide: HTTP_INTERCEPTORS, useClass: DeletionInterceptor, multi: true },
    provideTranslateService(),
    provideOidcAuthentication(oidcConfigFactory),
    { provide: KIV_STAFF_SERVICE_TOKEN, useExisting: KivUserDataService },
    { provide: CHAT_CONNECTION_TOKEN, useExisting: ChatService },
    { provide: CALENDAR_DATE_SERVICE_TOKEN, useExisting: CalendarDateService },
    { provide: CHAT_SERVICE_TOKEN, useExisting: ChatService },
    { provide: RECOGNITION_SERVICE_TOKEN, useExisting: GiveRecognitionService },
    { provide: SEARCH_SERVICE_TOKEN, useExisting: SearchService },
    {
      provide: TILE_CARDS_LOADER,
      useValue: async () => (await import('@app/tile-cards/tile-cards')).TILE_CARDS,
    },
    { provide: ErrorHandler, useClass: TelemetryErrorHandler },
    // Each stylesheet that comes or goes has the browser look through the whole page, and long lists are slow then.
    { provide: REMOVE_STYLES_ON_COMPONENT_DESTROY, useValue: false },
    provideAppInitializer(() => void inject(SecondTapService)),
    provideAppInitializer(keepFrames),
    provideAppInitializer(initRemoteConfigAndAuth),
    provideAppInitializer(initLocalesAndTranslations),
    provideAppInitializer(initPlayers),
    provideAppInitializer(initTelemetry),
    provideAppInitializer(initAssistantAfterSso),
  ],
};
