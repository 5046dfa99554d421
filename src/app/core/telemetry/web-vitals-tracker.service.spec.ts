import { TestBed } from '@angular/core/testing';
import { Router, provideRouter } from '@angular/router';
import { InteractionReport, WebVitalsReport, WebVitalsTracker } from './web-vitals-tracker.service';

type Report = (metric: object) => void;

/** What the browser reports through the measuring library. */
const browser = vi.hoisted((): Record<string, Report> => ({}));
vi.mock('web-vitals/attribution', () =>
  Object.fromEntries(
    ['FCP', 'LCP', 'TTFB', 'INP'].map((name) => [`on${name}`, (report: Report) => (browser[name] = report)]),
  ),
);

describe('WebVitalsTracker', () => {
  let tracker: WebVitalsTracker;
  let reports: WebVitalsReport[];

  beforeEach(async () => {
    vi.useFakeTimers();
    vi.spyOn(performance, 'getEntriesByType').mockReturnValue([{ loadEventStart: 2500 } as never]);
    TestBed.configureTestingModule({ providers: [provideRouter([{ path: '**', children: [] }])] });
    tracker = TestBed.inject(WebVitalsTracker);
    reports = [];
    tracker.onReportReady$.subscribe((report) => reports.push(report));
    history.replaceState(null, '', '/news?code=secret');
    await TestBed.inject(Router).navigateByUrl('/news?code=secret');
  });
  afterEach(() => history.replaceState(null, '', '/'));

  it('reports the first page once, scored, when everything is known', async () => {
    vi.stubGlobal('PAVO_MEASUREMENTS', { cls: 0.25, tbt: 300, dcl: 1500 });
    await tracker.trackVitals();
    const element = document.createElement('h1');
    element.className = 'title';
    browser.FCP({ value: 0 });
    browser.TTFB({ value: 2000 });
    browser.LCP({ value: 800, entries: [{ element }] });
    await vi.advanceTimersByTimeAsync(4999);
    expect(reports).toEqual([]);
    await vi.advanceTimersByTimeAsync(1);
    browser.LCP({ value: 900, entries: [] });
    expect(reports).toEqual([
      {
        UXScore: expect.closeTo(50.75) as number,
        ...{ FCPScore: 100, FCPValue: 0, TTFBScore: 0, TTFBValue: 2000 },
        ...{ LCPScore: 80, LCPValue: 800, LCPTarget: 'H1.title', LCPTextContent: '' },
        ...{ CLSScore: 0, CLSValue: 0.25, TBTScore: 50, TBTValue: 300 },
        ...{ OnLoadScore: 50, OnLoadValue: 2500, DOMContentLoadedScore: 50, DOMContentLoadedValue: 1500 },
        Page: `${location.origin}/news`,
      },
    ]);
  });

  it('leaves out of the score what could not be measured', async () => {
    vi.stubGlobal('PAVO_MEASUREMENTS', undefined);
    await tracker.trackVitals();
    browser.FCP({ value: 0 });
    browser.TTFB({ value: 0 });
    browser.LCP({ value: 0, entries: [] });
    await vi.advanceTimersByTimeAsync(5000);
    expect(reports).toMatchObject([{ UXScore: 40, TBTScore: NaN, TBTValue: undefined }]);
  });

  it('tells of every slower interaction, without what follows the address', async () => {
    const interactions: InteractionReport[] = [];
    tracker.onINP$.subscribe((interaction) => interactions.push(interaction));
    await tracker.trackINP();
    browser.INP({
      value: 48,
      entries: [{ name: 'click' }],
      attribution: { interactionTarget: 'button.like' },
    });
    browser.INP({ value: 8, entries: [], attribution: {} });
    expect(interactions).toEqual([
      { page: '/news', value: 48, target: 'button.like', interaction: 'click' },
      { page: '/news', value: 8, target: '', interaction: '' },
    ]);
  });
});
