import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Observable } from 'rxjs';
import { AuthMethod, OsAccessConfig } from '../auth/auth.models';
import { AuthService } from '../auth/auth.service';
import { SETTINGS, startApp } from '../auth/testing/sign-in';
import { toasts, useSettings } from '../testing';
import { ClientConfigurationService } from './client-configuration.service';
import { DEFAULT_THEME, NO_PRODUCTS } from './configuration.models';
import { LoadConfigRetryService } from './load-config-retry.service';
import { SettingsService } from './settings.service';
import { operatorProducts, operatorTheme } from './testing/configuration';
import { ApplicationId } from './os-applications-products.mapper';

const LEARNING = SETTINGS.apiEndpoint;
const PLATFORM = SETTINGS.orvelOSApiEndpoint;
const ENGAGEMENT = SETTINGS.engagementApiEndpoint;
const KIV = 'https://kiv.test';
const GAMES = 'https://games.test';
const OS_CONFIG: OsAccessConfig = { userId: 'u', defaultOperatorId: 101, permissions: {} };

const LEARNERS = operatorProducts({ zunoEnabled: true });

const READY = { status: 200, statusText: 'OK' };
const BROKEN = { status: 500, statusText: 'Broken' };

describe('ClientConfigurationService', () => {
  useSettings({ ...SETTINGS, kivApiEndpoint: KIV, gamificationApiEndpoint: GAMES, gamificationFlag: 'true' });

  let service: ClientConfigurationService;
  let server: HttpTestingController;

  async function signIn(kind: 'learning' | 'platform') {
    const token = kind === 'learning' ? { token: 't' } : { access_token: 't' };
    ({ server } = await startApp({ method: AuthMethod.PasswordLogin, token }));
    if (kind === 'platform') TestBed.inject(AuthService).osConfig = OS_CONFIG;
    service = TestBed.inject(ClientConfigurationService);
  }

  /** What a load yields when the services answer its requests, in any order, with these replies or not at all. */
  function load<T>(stream: Observable<T>, replies: Record<string, object | null>): T[] {
    const values: T[] = [];
    stream.subscribe((value) => values.push(value));
    for (const [url, reply] of Object.entries(replies)) {
      server.expectOne(url).flush(reply ?? {}, reply ? READY : BROKEN);
    }
    server.verify();
    return values;
  }

  describe('finds out the products', () => {
    it('of a user whom only the learning service knows', async () => {
      await signIn('learning');
      const products = load(service.getAvailableProducts(), {
        [`${LEARNING}/products`]: { kiv_enabled: true },
      });
      expect(products).toEqual([operatorProducts({ kivEnabled: true })]);
    });

    const within = (...ids: string[]) => ({
      id: ApplicationId.Pavo,
      relatedApplications: ids.map((applicationId) => ({ applicationId, isActive: true })),
    });

    it.each([
      {
        case: 'applications that the operator has and uses here',
        applications: [within(ApplicationId.Zuno, ApplicationId.Kiv), { id: ApplicationId.Zuno }],
        products: operatorProducts({ zunoEnabled: true }),
      },
      {
        case: 'a learning account that waits for approval',
        isPending: true,
        applications: [within(ApplicationId.Zuno), { id: ApplicationId.Zuno }],
        products: operatorProducts(),
      },
      {
        case: 'an operator without this app',
        applications: [{ id: ApplicationId.Zuno }, { id: ApplicationId.Engagement }],
        products: NO_PRODUCTS,
      },
    ])('of a platform user: $case', async ({ applications, products, isPending = false }) => {
      await signIn('platform');
      TestBed.inject(SettingsService).setIsZunoPending(isPending);
      const url = `${PLATFORM}/v1/operators/101/applications`;
      expect(load(service.getAvailableProducts(), { [url]: applications })).toEqual([products]);
    });

    it('of a platform user at an operator that the platform does not know', async () => {
      await signIn('platform');
      TestBed.inject(SettingsService).setIsZunoOnly(true);
      expect(load(service.getAvailableProducts(), { [`${LEARNING}/products`]: {} })).toHaveLength(1);
    });
  });

  describe('makes the theme', () => {
    beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: 1000 }));

    it('of what the learning service has', async () => {
      await signIn('learning');
      const theme = load(service.getTheme(LEARNERS), {
        [`${LEARNING}/v2/branding`]: {
          primary_orvel_pavo_color: '#00FF10',
          primary_orvel_pavo_color_rgb: [0, 255, 16],
          banner_image: '/banner.jpg?size=large',
          background_image: '/wide.jpg',
          brand_logo: null,
        },
      });
      expect(theme).toEqual([
        operatorTheme({
          colors: {
            orvelColorBrand: '#00FF10',
            orvelColorBrandR: 0,
            orvelColorBrandG: 255,
            orvelColorBrandB: 16,
          },
          bannerUrl: '/banner.jpg?size=large&v=1000',
          loginBackgroundDesktop: '/wide.jpg?v=1000',
        }),
      ]);
    });

    it.each([
      { backgroundColor: '00ff1A', colors: ['00ff1A', 0, 255, 26] },
      { backgroundColor: '#00ff1A', colors: ['#00ff1A', 0, 255, 26] },
      { backgroundColor: '#00ff1A0', colors: ['#301E4A', 48, 30, 74] },
      { backgroundColor: null, colors: ['#301E4A', 48, 30, 74] },
    ])('of what the platform has: $backgroundColor', async ({ backgroundColor, colors }) => {
      await signIn('platform');
      const [theme] = load(service.getTheme(operatorProducts()), {
        [`${PLATFORM}/v1/operators/101/branding`]: {
          backgroundColor,
          bannerPath: '/b.jpg',
          logoPath: '/l.svg',
        },
      });
      expect(Object.values(theme.colors)).toEqual(colors);
      expect(theme).toMatchObject({
        logoUrl: '/l.svg',
        navIconUrl: '',
        loginBackgroundMobile: '/b.jpg?v=1000',
      });
    });

    it('without a request where nobody has one', async () => {
      await signIn('learning');
      const themes = load(service.getTheme(operatorProducts()), {});
      expect(themes).toEqual([DEFAULT_THEME]);
      expect(themes.some((theme) => service.isStandIn(theme))).toBe(false);
    });
  });

  describe('lists the features', () => {
    const ALL = operatorProducts({ zunoEnabled: true, engagementEnabled: true, kivEnabled: true });
    const REPLIES = {
      [`${LEARNING}/v1/lxp/settings`]: { goals_enabled: true },
      [`${ENGAGEMENT}/v1/eng/settings`]: { chat: 2 },
      [`${GAMES}/operators/101`]: { operatorStatus: 'Enabled', adminStatus: 'Enabled' },
      [`${KIV}/v5/api/StaffInfo/EmployeeProfile`]: { VisiblePastWeeksTA: 4, ShiftsWeeksAgo: 2 },
      [`${KIV}/v5/api/StaffInfo/StaffMenuByEmployee`]: [{ Id: 9, Active: true }],
    };
    const FEATURES = [
      ...['zuno', 'goals', 'engagement', 'groupChat', 'kivStaff', 'gamification'],
      ...['visiblePastWeeksTA', 'shiftsWeeksAgo', 'showWorkedTime'],
    ];

    it.each([
      { broken: 'nothing', missing: [], product: undefined },
      { broken: `${LEARNING}/v1/lxp/settings`, missing: ['zuno', 'goals'], product: 'Zuno Learning' },
      {
        broken: `${ENGAGEMENT}/v1/eng/settings`,
        missing: ['engagement', 'groupChat'],
        product: 'Engagement',
      },
      { broken: `${GAMES}/operators/101`, missing: ['gamification'], product: undefined },
      {
        broken: `${KIV}/v5/api/StaffInfo/StaffMenuByEmployee`,
        missing: ['shiftsWeeksAgo', 'showWorkedTime'],
        product: 'Kexal',
      },
    ])('without $missing when $broken is broken', async ({ broken, missing, product }) => {
      await signIn('platform');
      const replies = Object.entries(REPLIES).map(([url, reply]) => [url, url === broken ? null : reply]);
      const [settings] = load(service.getSettings(ALL), Object.fromEntries(replies));

      const features = settings.filter(({ enabled }) => enabled).map(({ featureKey }) => featureKey);
      expect(features).toEqual(FEATURES.filter((feature) => !missing.includes(feature)));
      expect(toasts()).toEqual(
        product ? [`Connection to ${product} has failed. This will be retried in 10 mins.`] : [],
      );
      expect(service.hasSettingsErrorOccured.value).toBe(!!product);
      const record = await TestBed.inject(LoadConfigRetryService).getLoadConfigRetryInfo();
      expect(record?.products).toEqual(product && [product]);
      // Without a record only the next start asks again.
      expect(service.isStandIn(settings)).toBe(missing.includes('gamification'));
    });

    it('without a request for an operator that lacks this app', async () => {
      await signIn('platform');
      const [settings] = load(service.getSettings({ ...ALL, kivEnabled: false, pavoEnabled: false }), {});
      expect(settings.some(({ enabled }) => enabled)).toBe(false);
    });
  });

  it("takes the operator's own words for texts that this app has", async () => {
    await signIn('learning');
    const labels = load(service.getCustomLabels(LEARNERS), {
      [`${LEARNING}/v2/lxp/custom-labels`]: { news_label: 'Ember', constructor: 'Builder', goal_label: '' },
    });
    expect(labels).toEqual([[{ labelKey: 'tile.news', labelValue: 'Ember' }, { labelKey: 'tile.goal' }]]);
  });

  it.each([
    { url: `${LEARNING}/products`, load: () => service.getAvailableProducts(), standIn: NO_PRODUCTS },
    { url: `${LEARNING}/v2/branding`, load: () => service.getTheme(LEARNERS), standIn: DEFAULT_THEME },
    {
      url: `${LEARNING}/v2/lxp/custom-labels`,
      load: () => service.getCustomLabels(LEARNERS),
      standIn: [{ labelKey: '' }],
    },
  ])('goes on without $url, but only for now', async ({ url, load: request, standIn }) => {
    await signIn('learning');
    const values = load<object>(request(), { [url]: null });
    expect(values).toEqual([standIn]);
    expect(values.every((value) => service.isStandIn(value))).toBe(true);
    expect(service.hasSettingsErrorOccured.value).toBe(true);
    expect(toasts()).toEqual([]);
  });

  it('says and notes nothing more once the user has been signed out', async () => {
    await signIn('learning');
    const values: unknown[] = [];
    service.getSettings(LEARNERS).subscribe((settings) => values.push(settings));
    const request = server.expectOne(`${LEARNING}/v1/lxp/settings`);
    request.flush({}, { status: 401, statusText: 'Unauthorized' });
    expect(values).toEqual([]);
    expect(toasts()).toHaveLength(1); // of the sign-out
    expect(service.hasSettingsErrorOccured.value).toBe(false);
    expect(await TestBed.inject(LoadConfigRetryService).getLoadConfigRetryInfo()).toBeNull();
  });
});
