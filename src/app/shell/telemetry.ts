import { inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { ApplicationInsights } from '@microsoft/applicationinsights-web';
import { filter, map, merge, startWith } from 'rxjs';
import { AuthService, TelemetryService, WebVitalsTracker, environment, whenIdle } from '@app/core';

/** Connects the app with the telemetry service. */
export function startTelemetry(): void {
  const client = new ApplicationInsights({
    config: {
      instrumentationKey: environment.applicationInsightsInstrumentationKey,
      disableExceptionTracking: true, // the app's own error handler reports them
      excludeRequestFromAutoTrackingPatterns: [/\.js$/], // code that is fetched ahead
      // Otherwise the library would take settings from an address of its maker's.
      extensionConfig: { AppInsightsCfgSyncPlugin: { cfgUrl: '' } },
    },
  });
  client.loadAppInsights();
  client.addTelemetryInitializer(({ baseData, data, ext }) => removeQueries([baseData, data, ext]));
  inject(TelemetryService).client = client;

  inject(Router)
    .events.pipe(
      filter((event) => event instanceof NavigationEnd),
      startWith(null), // the page that is open by now
    )
    .subscribe(() => client.trackPageView({ name: 'Orvel Pavo', uri: location.href }));
  reportSpeed(client);
}

function reportSpeed(client: ApplicationInsights): void {
  const authService = inject(AuthService);
  const tracker = inject(WebVitalsTracker);
  void tracker.trackVitals();
  void tracker.trackINP();
  if (location.href.includes('localhost')) return;

  merge(
    tracker.onINP$.pipe(map((report) => ({ name: 'INPEvent', report }))),
    tracker.onReportReady$.pipe(map((report) => ({ name: 'WebVitals', report }))),
  ).subscribe(({ name, report }) =>
    whenIdle(async () => {
      const access = await authService.getOsInfo();
      client.trackEvent({
        name,
        properties: {
          ...report,
          operatorId: access?.defaultOperatorId,
          performanceLevel: performanceLevel(),
          version: environment.version,
        },
      });
    }),
  );
}

/** Gigabytes of memory and processors together; 0 where the browser keeps one of them to itself. */
function performanceLevel(): number {
  const { deviceMemory, hardwareConcurrency } = navigator as Navigator & { deviceMemory?: number };
  return deviceMemory && hardwareConcurrency ? deviceMemory + hardwareConcurrency : 0;
}

/** Whatever follows the path of an address can tell where somebody is, or open something. */
function removeQueries(record: object): void {
  for (const [key, value] of Object.entries(record)) {
    if (typeof value === 'string') {
      Object.assign(record, { [key]: value.replace(/(\/[^\s?#"'<>]*)([?#][^\s"'<>]*)?/g, '$1') });
    } else if (value && typeof value === 'object') {
      removeQueries(value as object);
    }
  }
}
