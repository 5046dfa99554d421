import { provideHttpClient } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import {
  ActivatedRouteSnapshot,
  GuardsCheckEnd,
  GuardsCheckStart,
  Router,
  provideRouter,
  withComponentInputBinding,
  withNavigationErrorHandler,
} from '@angular/router';
import { RouterTestingHarness } from '@angular/router/testing';
import { firstValueFrom } from 'rxjs';
import {
  AuthConstants,
  AuthMethod,
  AuthService,
  BreadcrumbService,
  InitializationService,
  LearningSection,
  SettingsService,
  StorageService,
} from '@app/core';
import { operatorProducts, provideTexts } from '@app/core/testing';
import { TILE_CARDS_LOADER } from '@app/tiles';
import { APP_ROUTES } from './app.routes';
import { handleNavigationError } from './navigation-error-handler';

describe('the routes', () => {
  /** Starts the app for somebody who is signed in, with what their operator has switched on. */
  async function startApp(featureKeys: string[] = [], kivEnabled = false) {
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideRouter(
          APP_ROUTES,
          withComponentInputBinding(),
          withNavigationErrorHandler(handleNavigationError),
        ),
        provideTexts(),
        { provide: TILE_CARDS_LOADER, useValue: async () => ({}) },
      ],
    });
    const storage = TestBed.inject(StorageService);
    await storage.set(AuthConstants.AuthMethodStorageKey, AuthMethod.PasswordLogin);
    await storage.set(AuthConstants.AuthTokenStorageKey, { token: 't' });
    await TestBed.inject(AuthService).init();
    const settings = TestBed.inject(SettingsService);
    vi.spyOn(settings, 'overwriteCustomLabels').mockResolvedValue();
    const features = featureKeys.map((featureKey) => ({ featureKey, enabled: true }));
    settings.setSettings(features.length ? [{ featureKey: 'x', enabled: false }, ...features] : []);
    settings.setProducts(operatorProducts({ kivEnabled }));
    return RouterTestingHarness.create();
  }

  const applyConfiguration = () => TestBed.inject(InitializationService).applyConfiguration();

  function openedPage(): ActivatedRouteSnapshot {
    let page = TestBed.inject(Router).routerState.snapshot.root;
    while (page.firstChild) page = page.firstChild;
    return page;
  }

  async function trail(): Promise<string> {
    const breadcrumbs = await firstValueFrom(TestBed.inject(BreadcrumbService).breadcrumbs$);
    return breadcrumbs.map(({ link }) => link).join(' ');
  }

  it.each([
    { address: '/news', featureKeys: ['news'], opens: '/news' },
    { address: '/news', featureKeys: ['goals'], opens: '/home' },
    { address: '/news/7/terrace', featureKeys: ['goals'], opens: '/news/7/terrace' },
    { address: '/news?page=2', featureKeys: ['goals'], opens: '/news?page=2' },
    { address: '/career/appraisals', featureKeys: ['goals'], opens: '/home' },
    { address: '/career', featureKeys: ['goals'], opens: '/career/required' },
    { address: '/learning', featureKeys: ['zuno'], opens: '/home' },
    { address: '/schedule', featureKeys: ['goals'], opens: '/schedule' },
    { address: '/schedule', featureKeys: [], opens: '/home' },
    {
      address: '/time-and-attendance',
      featureKeys: ['goals'],
      kivEnabled: true,
      opens: '/time-and-attendance',
    },
    { address: '/time-and-attendance', featureKeys: ['goals'], opens: '/home' },
    { address: '/search', featureKeys: ['goals'], opens: '/home' },
    { address: '/company/colleagues', featureKeys: ['goals'], opens: '/home' },
    { address: '/profile/7', featureKeys: ['goals'], opens: '/home' },
    { address: '/profile/7', featureKeys: ['engagement'], opens: '/profile/7' },
    { address: '/leaderboards/old', featureKeys: ['leaderboards'], opens: '/leaderboards/teams' },
    { address: '/document-library/library', featureKeys: [], opens: '/document-library' },
  ])('$address opens $opens with $featureKeys', async ({ address, featureKeys, kivEnabled, opens }) => {
    const harness = await startApp(featureKeys, kivEnabled);
    applyConfiguration();
    await harness.navigateByUrl(address);
    await vi.waitFor(() => expect(TestBed.inject(Router).url).toBe(opens));
  });

  it.each([
    { address: '/learning', expected: '/home /learning' },
    { address: '/learning/collections', expected: '/home /learning/collections' },
    { address: '/news/7/preview', expected: '/home /news' },
    {
      address: '/career/required',
      section: LearningSection.CareerRequired,
      expected: '/home /career/required',
    },
    { address: '/career/required', section: LearningSection.Required, expected: '/learning/required' },
    { address: '/career/required', expected: '/home' },
  ])('the trail of $address is $expected', async ({ address, section, expected }) => {
    const harness = await startApp(['zuno', 'optionalLearning', 'collections']);
    applyConfiguration();
    if (section) await TestBed.inject(SettingsService).setFeatureTab(section);
    await harness.navigateByUrl(address);
    expect(await trail()).toBe(expected);
  });

  it('open a page once the configuration is there that its requests depend on', async () => {
    const harness = await startApp(['news']);
    const steps: string[] = [];
    TestBed.inject(Router).events.subscribe((event) => {
      if (event instanceof GuardsCheckEnd) steps.push('opened');
      if (!(event instanceof GuardsCheckStart)) return;
      setTimeout(() => {
        steps.push('applied');
        applyConfiguration();
      });
    });
    await harness.navigateByUrl('/news');
    expect(steps).toEqual(['applied', 'opened']);
  });

  it('lead from an item of a collection back to where it was opened', async () => {
    const harness = await startApp();
    applyConfiguration();
    await harness.navigateByUrl('/learning/collections/goals/3');
    expect(openedPage().data.backTo).toBe('/learning/collections');
    await harness.navigateByUrl('/learning/collections/goals/4?previousUrl=/home');
    expect(openedPage().data.backTo).toBe('/home');
  });

  it('keep the open page when an address leads nowhere', async () => {
    const harness = await startApp();
    applyConfiguration();
    await harness.navigateByUrl('/profile');
    await expect(harness.navigateByUrl('/no-such-page')).rejects.toThrow('no-such-page');
    expect(TestBed.inject(Router).url).toBe('/profile');
  });
});
