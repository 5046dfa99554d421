import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { SETTINGS, startApp } from '../auth/testing/sign-in';
import { LocalKey } from '../configuration/local-storage';
import { OperatorService } from '../configuration/operator.service';
import { environment } from '../settings/environment';
import { useSettings } from '../testing';
import { GtmService } from './gtm.service';

const findScripts = () => document.querySelectorAll('script[src*="googletagmanager"]');

const LIST = 'https://learning.test/v1/lxp/operators';

describe('GtmService', () => {
  useSettings({ ...SETTINGS, gtmFlag: 'true', gtmContainerId: 'GTM-1', gtmEnviroment: 'test' });

  const pageView = (customer: string, userid: number) => ({
    product: 'orvel_pavo',
    page: location.origin + '/home',
    customer,
    userid,
    event: 'pageview',
    env: 'test',
  });
  const remember = (...operators: object[]) =>
    localStorage.setItem(LocalKey.AvailableOperators, JSON.stringify(operators));
  const openPage = () => TestBed.inject(Router).navigateByUrl('/home');

  beforeEach(() => {
    vi.stubGlobal('dataLayer', undefined);
    vi.stubGlobal('requestIdleCallback', (work: () => void) => work());
    history.replaceState(null, '', '/home?token=secret');
  });
  afterEach(() => {
    history.replaceState(null, '', '/');
    findScripts().forEach((script) => script.remove());
  });

  it('loads one script after the first page, which starts with the tags that have waited for it', async () => {
    remember({ id: 6, title: 'Casa Seis', default: false }, { id: 7, title: 'Casa Siete', default: true });
    const { server } = await startApp();
    const gtm = TestBed.inject(GtmService);
    gtm.init();
    gtm.init();
    await openPage();
    expect(findScripts()).toHaveLength(1);
    expect(document.head.firstElementChild).toBe(findScripts()[0]);
    expect(globalThis.dataLayer).toEqual([]);

    findScripts()[0].dispatchEvent(new Event('load'));
    const start = { event: 'gtm.js', 'gtm.start': expect.any(Number) as number };
    const remembered = pageView('Casa Siete', 7);
    await vi.waitFor(() => expect(globalThis.dataLayer).toEqual([start, remembered, remembered]));

    // The configuration brings the list anew; a sign-out empties it.
    const operatorService = TestBed.inject(OperatorService);
    operatorService.getOperators().subscribe();
    server.expectOne(LIST).flush([{ id: 8, title: 'Casa Ocho', default: true }]);
    operatorService.clearOperators();
    const current = pageView('Casa Ocho', 8);
    expect(globalThis.dataLayer?.slice(3)).toEqual([current, current]);
  });

  it.each([
    { gtmFlag: 'yes', gtmContainerId: 'GTM-1' },
    { gtmFlag: 'true', gtmContainerId: '' },
  ])('stays away from a deployment with $gtmFlag and "$gtmContainerId"', async (settings) => {
    Object.assign(environment, settings);
    await startApp();
    TestBed.inject(GtmService).init();
    await openPage();
    expect(findScripts()).toHaveLength(0);
    expect(globalThis.dataLayer).toEqual([]);
  });
});
