import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { of } from 'rxjs';
import { AuthConstants, AuthMethod } from '../auth/auth.models';
import { AuthService } from '../auth/auth.service';
import { SessionService } from '../auth/session.service';
import { SETTINGS, startApp } from '../auth/testing/sign-in';
import { StorageService } from '../device/storage.service';
import { environment } from '../settings/environment';
import { operatorProducts, useSettings } from '../testing';
import { I18nService } from '../translation/i18n.service';
import { InitializationService } from './initialization.service';
import { KIV_STAFF_SERVICE_TOKEN } from './kiv-staff-service.token';
import { LoadConfigRetryService } from './load-config-retry.service';
import { SettingsService } from './settings.service';

const REPLIES = {
  '/v1/lxp/operators': [{ id: 11, title: 'Casa Alameda', default: true }],
  '/products': { zuno_enabled: true },
  '/v2/branding': { brand_logo: '/logo.svg' },
  '/v1/lxp/settings': { news_enabled: true },
  '/v2/lxp/custom-labels': {},
};
const BROKEN = { status: 500, statusText: 'Broken' };
const REFUSED = { status: 403, statusText: 'Forbidden' };
const LEARNING_USER = { method: AuthMethod.PasswordLogin, token: { token: 't' } };
const PLATFORM_USER = { method: AuthMethod.PasswordLogin, token: { access_token: 't' } };

type Replies = Partial<Record<string, object | null>>;

describe('InitializationService', () => {
  useSettings(SETTINGS);
  beforeEach(() => {
    vi.spyOn(console, 'error').mockReturnValue();
    vi.spyOn(I18nService.prototype, 'resetTranslations').mockResolvedValue();
  });

  let service: InitializationService;
  let settings: SettingsService;
  let server: HttpTestingController;
  let staffRecord: { legalWarning: boolean } | null;

  /** The app as it starts on a device that keeps what an earlier start has left. */
  async function start(user: Parameters<typeof startApp>[0] = LEARNING_USER) {
    TestBed.resetTestingModule();
    const getUserData = () => of(staffRecord);
    TestBed.configureTestingModule({
      providers: [{ provide: KIV_STAFF_SERVICE_TOKEN, useValue: { getUserData } }],
    });
    ({ server } = await startApp(user));
    service = TestBed.inject(InitializationService);
    settings = TestBed.inject(SettingsService);
  }

  /** Lets the services answer until the run ends; null breaks one. Yields which were asked. */
  async function answer(
    run: Promise<void>,
    replies: Replies = {},
    refusals: string[] = [],
  ): Promise<string[]> {
    const asked: string[] = [];
    let hasEnded = false;
    void run.then(() => (hasEnded = true));
    await vi.waitFor(
      () => {
        for (const request of server.match(() => true)) {
          const path = request.request.url.replace(SETTINGS.apiEndpoint, '');
          const reply = { ...(REPLIES as Replies), ...replies }[path];
          asked.push(path);
          request.flush(reply ?? {}, reply ? {} : refusals.includes(path) ? REFUSED : BROKEN);
        }
        expect(hasEnded).toBe(true);
      },
      { interval: 1 },
    );
    return asked;
  }

  const isApplied = () => {
    let applied = false;
    service.isConfigurationApplied$.subscribe((value) => (applied = value)).unsubscribe();
    return applied;
  };

  it('keeps what it has loaded, so that the next start asks for nothing', async () => {
    await start();
    expect(await answer(service.reInitialisation())).toEqual(Object.keys(REPLIES));
    expect(isApplied()).toBe(true);

    await start();
    expect(await answer(service.reInitialisation())).toEqual([]);
    expect(isApplied()).toBe(true);
    expect(settings.theme?.logoUrl).toBe('/logo.svg');
  });

  it.each(['/products', '/v2/branding', '/v2/lxp/custom-labels'] as const)(
    'loads again at the next start when %s has failed',
    async (path) => {
      await start();
      await answer(service.reInitialisation(), { [path]: null });
      expect(isApplied()).toBe(true);

      await start();
      expect(await answer(service.reInitialisation())).toEqual(Object.keys(REPLIES));
    },
  );

  it.each([
    { name: 'whole', first: {} },
    { name: 'without the labels', first: { '/v2/lxp/custom-labels': null } },
  ])('leaves the user what they work with when a reload fails after a load $name', async ({ first }) => {
    await start();
    await answer(service.reInitialisation(), first);
    const nothing = { '/products': null, '/v2/branding': null, '/v1/lxp/settings': null };
    await answer(service.loadConfiguration(), nothing);
    expect(settings.products).toEqual(operatorProducts({ zunoEnabled: true }));
    expect(settings.theme?.logoUrl).toBe('/logo.svg');
    expect(settings.isSettingEnabled('news')).toBe(true);
  });

  it.each(['/user/permissions', '/user/active-operators'])(
    'asks the platform again at the next start for %s',
    async (path) => {
      const answers = { '/user/permissions': { userId: 'u' }, '/user/active-operators': [], [path]: null };
      const replies = Object.fromEntries(
        Object.entries(answers).map(([key, reply]) => [SETTINGS.orvelOSApiEndpoint + key, reply]),
      );
      for (let starts = 0; starts < 2; starts++) {
        await start(PLATFORM_USER);
        expect(await answer(service.reInitialisation(), replies)).toContain(
          SETTINGS.orvelOSApiEndpoint + path,
        );
      }
    },
  );

  it('takes a refusal of the platform for an answer that holds', async () => {
    await start(PLATFORM_USER);
    const refusals = ['/user/permissions', '/user/active-operators'].map(
      (path) => SETTINGS.orvelOSApiEndpoint + path,
    );
    expect(await answer(service.reInitialisation(), {}, refusals)).toEqual(expect.arrayContaining(refusals));

    await start(PLATFORM_USER);
    expect(await answer(service.reInitialisation())).toEqual([]);
  });

  it('shows no other news beside engagement when its settings fail at a later load', async () => {
    const engagement = `${SETTINGS.engagementApiEndpoint}/v1/eng/settings`;
    const products = { '/products': { zuno_enabled: true, engagement_enabled: true } };
    await start(PLATFORM_USER);
    await answer(service.reInitialisation(), { ...products, [engagement]: {} });
    await answer(service.loadConfiguration(), products);
    expect(['engagement', 'news'].map((key) => settings.isSettingEnabled(key))).toEqual([true, false]);
  });

  it('changes nothing more once the user has signed out', async () => {
    await start();
    const run = service.loadConfiguration();
    await vi.waitFor(() => server.expectOne(`${SETTINGS.apiEndpoint}/v1/lxp/operators`).flush([]));
    await vi.waitFor(() => expect(server.match(() => true)).toHaveLength(1)); // no answer yet
    TestBed.inject(AuthService).logout();
    await run;
    expect(isApplied()).toBe(false);
    expect(settings.products).toBeUndefined();

    // Nobody is signed in, so there is nothing to load.
    expect(await answer(service.loadConfiguration())).toEqual([]);
  });

  it('leaves nothing of somebody who has only closed the app', async () => {
    const storage = TestBed.inject(StorageService);
    await storage.set('operator.draft', 'Hi Mei!');
    await start();
    await answer(service.loadConfiguration());
    expect(await storage.get('operator.draft')).toBe('Hi Mei!'); // the same person goes on
    TestBed.inject(SessionService).renew();
    await answer(service.loadConfiguration());
    expect(await storage.get('operator.draft')).toBeNull();
  });

  it('leaves the device to whoever has signed in there in another tab', async () => {
    await start();
    await answer(service.reInitialisation());
    const token = { token: 'other', signedInAt: 1 };
    await TestBed.inject(StorageService).set(AuthConstants.AuthTokenStorageKey, token);
    expect(await answer(service.loadConfiguration())).toEqual([]);
  });

  it('is one run for all who ask at the same time', async () => {
    await start();
    const runs = [service.loadConfiguration(), service.loadConfiguration()];
    expect(await answer(runs[1])).toEqual(Object.keys(REPLIES));
  });

  describe('with time and attendance', () => {
    const products = { '/products': { kiv_enabled: true } };

    it.each([
      { answered: true, isOn: true },
      { answered: false, isOn: false },
    ])('waits for the legal notice to be answered with $answered, once', async ({ answered, isOn }) => {
      staffRecord = { legalWarning: false };
      await start();
      const run = answer(service.loadConfiguration(), products);
      await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe('/kiv-legal-notice'));
      expect(isApplied()).toBe(false);

      service.continueConfig(answered);
      await run;
      expect(settings.products?.kivEnabled).toBe(isOn);
      expect(settings.products?.pavoEnabled).toBe(isOn);
      expect(service.awaitsLegalNotice()).toBe(false);

      await start();
      await answer(service.reInitialisation(), products);
      expect(settings.products?.kivEnabled).toBe(isOn);
    });

    it('asks again at the next start when there was nothing to answer', async () => {
      staffRecord = { legalWarning: false };
      for (const answered of [null, true]) {
        await start();
        const run = answer(service.reInitialisation(), products);
        await vi.waitUntil(() => service.awaitsLegalNotice());
        service.continueConfig(answered);
        await run;
        expect(settings.products?.kivEnabled).toBe(!!answered);
      }
    });

    it('takes the answer of a user who is quicker than the services, for one load only', async () => {
      staffRecord = { legalWarning: false };
      await start();
      const run = answer(service.loadConfiguration(), products);
      service.continueConfig(true);
      await run;
      expect(settings.products?.kivEnabled).toBe(true);

      const nextRun = answer(service.loadConfiguration(), products);
      await vi.waitUntil(service.awaitsLegalNotice);
      service.continueConfig(false);
      await nextRun;
      expect(settings.products?.kivEnabled).toBe(false);
    });

    it('leaves whoever stays with what they have typed the products that they work with', async () => {
      staffRecord = { legalWarning: false };
      await start();
      await answer(service.loadConfiguration());
      vi.spyOn(TestBed.inject(Router), 'navigateByUrl').mockResolvedValue(false);
      await answer(service.loadConfiguration(), products);
      expect(settings.products).toEqual(operatorProducts({ zunoEnabled: true }));
    });

    it('does without the product when there is no staff record, and asks again at the next start', async () => {
      staffRecord = null;
      await start();
      await answer(service.loadConfiguration(), products);
      expect(settings.products).toEqual(operatorProducts());
      expect(await settings.getStorageProductsConfigurations()).toBeNull();
    });

    it('stays with the product when only a later load gets no staff record', async () => {
      await start();
      for (staffRecord of [{ legalWarning: true }, null]) await answer(service.loadConfiguration(), products);
      expect(settings.products?.kivEnabled).toBe(true);
    });
  });

  describe('after a failure', () => {
    beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] }));
    afterEach(() => void vi.useRealTimers());

    const BROKEN_SETTINGS = { '/v1/lxp/settings': null };

    it('loads everything again every ten minutes, then after a day, until it is whole', async () => {
      await start();
      const load = vi.spyOn(service, 'loadConfiguration');
      await answer(service.loadConfiguration(), BROKEN_SETTINGS);
      for (const retryCount of [2, 1, 0]) {
        await vi.advanceTimersByTimeAsync(environment.minRetryDelay);
        await answer(load.mock.results.at(-1)!.value, BROKEN_SETTINGS);
        expect(await TestBed.inject(LoadConfigRetryService).getLoadConfigRetryInfo()).toMatchObject({
          retryCount,
        });
      }
      await vi.advanceTimersByTimeAsync(environment.maxRetryDelay - 1000);
      expect(load).toHaveBeenCalledTimes(4);

      await vi.advanceTimersByTimeAsync(1000);
      await answer(load.mock.results.at(-1)!.value);
      expect(await TestBed.inject(LoadConfigRetryService).getLoadConfigRetryInfo()).toBeNull();
      await vi.advanceTimersByTimeAsync(environment.maxRetryDelay);
      expect(load).toHaveBeenCalledTimes(5);
    });

    it.each([
      { minutes: 9, loads: 0 },
      { minutes: 10, loads: 1 },
    ])('loads $loads times at a start $minutes minutes later', async ({ minutes, loads }) => {
      await start();
      await answer(service.loadConfiguration(), BROKEN_SETTINGS);
      vi.setSystemTime(Date.now() + minutes * 60_000);
      await start();
      const load = vi.spyOn(service, 'loadConfiguration').mockResolvedValue();
      await service.reInitialisation();
      expect(isApplied()).toBe(true);
      expect(load).toHaveBeenCalledTimes(loads);
    });

    it('waits no longer than the session', async () => {
      await start();
      await answer(service.loadConfiguration(), BROKEN_SETTINGS);
      const load = vi.spyOn(service, 'loadConfiguration');
      TestBed.inject(AuthService).logout();
      await vi.advanceTimersByTimeAsync(environment.maxRetryDelay);
      expect(load).not.toHaveBeenCalled();
    });
  });

  it.each([
    { products: { engagementEnabled: true }, page: '/feed' },
    { products: { kivEnabled: true }, page: '/shifts-and-absences' },
    { products: { engagementEnabled: true, complianceEnabled: true }, page: '/news?page=2' },
    { products: { zunoEnabled: true }, page: '/news?page=2' },
  ])('opens $page first for $products', async ({ products, page }) => {
    await start();
    settings.setProducts(operatorProducts(products));
    await service.handleInitNavigationPage('/news?page=2');
    expect(TestBed.inject(Router).url).toBe(page);
  });
});
