import { Injectable, inject } from '@angular/core';
import { NavigationEnd, Router } from '@angular/router';
import { BehaviorSubject, Subject, debounceTime, filter, first, map, startWith } from 'rxjs';
import { withoutQuery } from '../settings/addresses';

/** Values that score nothing. Below them the score rises evenly to 100. Times are in milliseconds. */
const POOR_VALUES = {
  FCP: 3000,
  LCP: 4000,
  TTFB: 1800,
  CLS: 0.25,
  TBT: 600,
  DOMContentLoaded: 3000,
  OnLoad: 5000,
};

const UX_WEIGHTS = { LCP: 0.275, FCP: 0.125, TBT: 0.325, CLS: 0.275 };

/** By then the early measurements are complete. */
const EARLY_MEASUREMENTS_DELAY_MS = 5000;

/** A page that leads on to another at once is not the one that the user sees. */
const PAGE_SETTLING_MS = 250;

type VitalName = keyof typeof POOR_VALUES;

interface Vital {
  name: VitalName;
  value?: number;
  /** Not a number without a value. */
  score: number;
  target?: string;
  textContent?: string;
}

type Measurements = Record<VitalName, Vital> & { page: string };

export type WebVitalsReport = ReturnType<typeof createReport>;

/** The slowest interaction so far. */
export interface InteractionReport {
  page: string;
  value: number;
  target: string;
  interaction: string;
}

/** Measures how fast the first page came and how quickly the app answers its user. */
@Injectable({ providedIn: 'root' })
export class WebVitalsTracker {
  private readonly router = inject(Router);
  private readonly interactions = new Subject<InteractionReport>();
  private readonly measurements = new BehaviorSubject<Partial<Measurements>>({});

  readonly onINP$ = this.interactions.asObservable();
  /** Once for each load of the page. */
  readonly onReportReady$ = this.measurements.pipe(first(isComplete), map(createReport));

  get tbt(): number | undefined {
    return globalThis.PAVO_MEASUREMENTS?.tbt;
  }

  get cls(): number | undefined {
    return globalThis.PAVO_MEASUREMENTS?.cls;
  }

  get dcl(): number | undefined {
    return globalThis.PAVO_MEASUREMENTS?.dcl;
  }

  async trackVitals(): Promise<void> {
    this.trackPage();
    if (document.readyState === 'complete') this.trackLoad();
    else addEventListener('load', () => this.trackLoad());

    const { onFCP, onLCP, onTTFB } = await import('web-vitals/attribution');
    onFCP(({ value }) => this.setVital('FCP', value));
    onTTFB(({ value }) => this.setVital('TTFB', value));
    // eslint-disable-next-line browsers/support -- whatever measures the largest paint knows its element
    onLCP(({ value, entries }) => this.setVital('LCP', value, describe(entries[0]?.element)));
  }

  async trackINP(): Promise<void> {
    const { onINP } = await import('web-vitals/attribution');
    onINP(
      ({ value, entries, attribution }) =>
        this.interactions.next({
          page: withoutQuery(this.router.url),
          value,
          target: attribution.interactionTarget ?? '',
          interaction: entries[0]?.name ?? '',
        }),
      { reportAllChanges: true },
    );
  }

  private trackPage(): void {
    this.router.events
      .pipe(
        filter((event) => event instanceof NavigationEnd),
        startWith(null),
        debounceTime(PAGE_SETTLING_MS),
        first(),
      )
      .subscribe(() => this.set({ page: withoutQuery(location.href) }));
  }

  private trackLoad(): void {
    const [visit] = performance.getEntriesByType('navigation');
    this.setVital('OnLoad', visit?.loadEventStart);
    setTimeout(() => {
      this.setVital('DOMContentLoaded', this.dcl);
      this.setVital('TBT', this.tbt);
      this.setVital('CLS', this.cls);
    }, EARLY_MEASUREMENTS_DELAY_MS);
  }

  private setVital(name: VitalName, value?: number, element?: Pick<Vital, 'target' | 'textContent'>): void {
    const share = (value ?? NaN) / POOR_VALUES[name];
    this.set({ [name]: { name, value, score: 100 * (1 - Math.min(1, share)), ...element } });
  }

  private set(measurements: Partial<Measurements>): void {
    this.measurements.next({ ...this.measurements.value, ...measurements });
  }
}

function describe(element?: Element | null): Pick<Vital, 'target' | 'textContent'> {
  if (!element) return { target: '', textContent: '' };
  const className = element.getAttribute('class') ?? '';
  return {
    target: `${element.nodeName}.${className}`,
    textContent: (element as HTMLElement).innerText ?? '',
  };
}

function isComplete(measurements: Partial<Measurements>): measurements is Measurements {
  return ['page', ...Object.keys(POOR_VALUES)].every((name) => name in measurements);
}

function createReport({ FCP, LCP, CLS, TBT, TTFB, OnLoad, DOMContentLoaded, page }: Measurements) {
  const vitals = { FCP, LCP, CLS, TBT };
  const weights = Object.entries(UX_WEIGHTS) as [keyof typeof UX_WEIGHTS, number][];
  return {
    UXScore: weights.reduce((sum, [name, weight]) => sum + weight * (vitals[name].score || 0), 0),
    FCPScore: FCP.score,
    FCPValue: FCP.value,
    LCPScore: LCP.score,
    LCPValue: LCP.value,
    LCPTarget: LCP.target,
    LCPTextContent: LCP.textContent,
    CLSScore: CLS.score,
    CLSValue: CLS.value,
    TBTScore: TBT.score,
    TBTValue: TBT.value,
    TTFBScore: TTFB.score,
    TTFBValue: TTFB.value,
    OnLoadScore: OnLoad.score,
    OnLoadValue: OnLoad.value,
    DOMContentLoadedScore: DOMContentLoaded.score,
    DOMContentLoadedValue: DOMContentLoaded.value,
    Page: page,
  };
}
