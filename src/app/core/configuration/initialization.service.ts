import { Injectable, inject, signal } from '@angular/core';
import { NavigationBehaviorOptions, Router } from '@angular/router';
import {
  BehaviorSubject,
  Observable,
  ReplaySubject,
  Subscription,
  defaultIfEmpty,
  filter,
  firstValueFrom,
  takeUntil,
} from 'rxjs';
import { AUTH_SERVICE_TOKEN } from '../auth/auth.service';
import { SessionService } from '../auth/session.service';
import { StorageService } from '../device/storage.service';
import { MenuService } from '../navigation/menu.service';
import { NavigationLinks } from '../navigation/navigation-links';
import { ifRefused } from '../requests/if-refused';
import { environment } from '../settings/environment';
import { ClientConfigurationService } from './client-configuration.service';
import {
  FeatureSetting,
  LoadConfigRetryInfo,
  NO_PRODUCTS,
  ProductsConfiguration,
} from './configuration.models';
import { KIV_STAFF_SERVICE_TOKEN } from './kiv-staff-service.token';
import { LoadConfigRetryService } from './load-config-retry.service';
import { LocalKey } from './local-storage';
import { OperatorService } from './operator.service';
import { SettingsService } from './settings.service';
import { ThemeService } from './theme.service';

/** Waits for an answer as long as the session lasts. */
type Ask = <T>(answer: Observable<T>) => Promise<T>;

/**
 * Makes the app the operator's own: its products, colours, features and words. A configuration belongs to the session
 * that has loaded it: a run that outlives its session changes nothing.
 */
@Injectable({ providedIn: 'root' })
export class InitializationService {
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly clientConfigurationService = inject(ClientConfigurationService);
  private readonly kivStaffService = inject(KIV_STAFF_SERVICE_TOKEN);
  private readonly menuService = inject(MenuService);
  private readonly operatorService = inject(OperatorService);
  private readonly retryService = inject(LoadConfigRetryService);
  private readonly router = inject(Router);
  private readonly session = inject(SessionService);
  private readonly settingsService = inject(SettingsService);
  private readonly storage = inject(StorageService);
  private readonly themeService = inject(ThemeService);

  private readonly configurationApplied = new BehaviorSubject(false);
  /** The user may answer while the configuration is still on its way to the question. */
  private kivLegalNotice = new ReplaySubject<boolean | null>(1);
  private run?: { session: number; end: Promise<void> };
  private retryTimer?: ReturnType<typeof setTimeout>;
  private retryWatch?: Subscription;

  /** The session whose configuration is in memory. */
  private configuredSession?: number;

  /** Pages wait for this before they load. */
  readonly isConfigurationApplied$ = this.configurationApplied.asObservable();

  /** While the menus take the user to another operator. Nobody may use the page: it is about to start anew. */
  readonly isApplyingConfig = signal(false);

  /** Whether the configuration waits for the user's answer to the legal notice. */
  readonly awaitsLegalNotice = signal(false);

  constructor() {
    this.settingsService.loadConfigs$.subscribe(() => void this.loadConfiguration());
    this.session.ended$.subscribe(() => clearTimeout(this.retryTimer));
  }

  /** Takes the configuration that the device has kept, or else loads it. */
  async reInitialisation(): Promise<void> {
    const session = this.session.number;
    this.themeService.overwriteLoginBackgrounds();
    if (this.configurationApplied.value) return;
    // What the device holds is of the session that the page has started with.
    const isKept = session === 0 && (await this.settingsService.checkAreAllConfigsAvailableAndApply());
    if (!isKept) return this.loadConfiguration();
    const failures = await this.retryService.getLoadConfigRetryInfo();
    if (session !== this.session.number) return;
    this.configuredSession = session;
    this.clientConfigurationService.hasSettingsErrorOccured.next(!!failures);
    this.applyConfiguration();
    this.setUpRetrySubscription();
    if (this.settingsService.products?.kivEnabled) this.kivStaffService.getUserData().subscribe();
    // The app is seldom open for as long as the next attempt has to wait, so the time in between counts.
    if (failures && Date.now() - failures.timeStamp.getTime() >= retryDelay(failures)) {
      void this.loadConfiguration();
    }
  }

  /** Completes when a configuration has been applied, or when nobody is signed in to have one. */
  loadConfiguration(): Promise<void> {
    const session = this.session.number;
    if (this.run?.session !== session) {
      const end = this.load(session).finally(() => {
        if (this.run?.end === end) this.run = undefined;
      });
      this.run = { session, end };
    }
    return this.run.end;
  }

  applyConfiguration(): void {
    const { settings = [], products = NO_PRODUCTS } = this.settingsService;
    this.themeService.updateBrandColors();
    this.themeService.overwriteLoginBackgrounds();
    this.menuService.buildMenu(settings, products);
    this.menuService.buildMobileMenu(settings, products);
    this.menuService.buildMoreMenu(settings, products);
    void this.settingsService.overwriteCustomLabels();
    this.configurationApplied.next(true);
  }

  async clear(): Promise<void> {
    if (!this.configurationApplied.value) return;
    this.configurationApplied.next(false);
    this.menuService.resetMenu();
    await this.settingsService.clearTheme();
  }

  /** Takes the user's answer to the legal notice; null when there was nothing to answer. */
  continueConfig(isAccepted: boolean | null): void {
    this.kivLegalNotice.next(isAccepted);
  }

  /** Opens the first page that suits the operator's products. */
  async handleInitNavigationPage(
    address: string = NavigationLinks.Home.link,
    extras?: NavigationBehaviorOptions,
  ): Promise<void> {
    const products =
      this.settingsService.products ?? (await this.settingsService.getStorageProductsConfigurations());
    if (!products) return;
    const { zunoEnabled, engagementEnabled, kivEnabled, complianceEnabled } = products;
    const isOnly = (product: boolean) =>
      product && [zunoEnabled, engagementEnabled, kivEnabled, complianceEnabled].filter(Boolean).length === 1;
    const link =
      (isOnly(engagementEnabled) && NavigationLinks.Feed.link) ||
      (isOnly(kivEnabled) && NavigationLinks.KivShiftsAndAbsences.link) ||
      address;
    // An address that leads nowhere must not keep the user on the login page.
    await this.router.navigateByUrl(link, extras).catch(() => this.router.navigateByUrl('/', extras));
  }

  /** After a failure the whole configuration is loaded again, later and later. */
  setUpRetrySubscription(): void {
    const { hasSettingsErrorOccured } = this.clientConfigurationService;
    this.retryWatch?.unsubscribe();
    clearTimeout(this.retryTimer);
    if (this.configurationApplied.value && !hasSettingsErrorOccured.value) {
      this.retryService.clearLoadConfigRetryInfo();
    }
    this.retryWatch = hasSettingsErrorOccured
      .pipe(filter(Boolean), takeUntil(this.session.ended$))
      .subscribe(() => void this.startRetryTimer());
  }

  private async load(session: number): Promise<void> {
    const { settingsService } = this;
    const { hasSettingsErrorOccured } = this.clientConfigurationService;
    const isOver = () => session !== this.session.number;
    hasSettingsErrorOccured.next(false);
    this.kivLegalNotice = new ReplaySubject(1); // no answer holds for two loads
    try {
      if (!this.authService.hasToken || !(await this.authService.ownsDevice())) return;
      const { products, theme, settings, labels, isWhole } = await this.fetchConfiguration(session);
      if (isOver()) return;
      settingsService.setProducts(products, isWhole);
      settingsService.setTheme(theme, isWhole);
      settingsService.setSettings(settings, isWhole);
      settingsService.setCustomLabels(labels, isWhole);
      this.configuredSession = session;
      this.applyConfiguration();
    } catch (error) {
      if (isOver()) return;
      if (!settingsService.suppressError) settingsService.handleErrorNotify(error, 'common.error.load.data');
      hasSettingsErrorOccured.next(true);
      this.configurationApplied.next(true); // whoever waits for it has to go on
    } finally {
      if (!isOver()) {
        settingsService.loadingSettings = false;
        settingsService.suppressError = false;
        this.setUpRetrySubscription();
      }
    }
  }

  private async fetchConfiguration(session: number) {
    const { authService, clientConfigurationService: client, settingsService } = this;
    const ask: Ask = (answer) => firstValueFrom(answer.pipe(takeUntil(this.session.endOf(session))));
    const current = this.configuredSession === session ? settingsService : undefined;

    /** What can't be loaded again stays as it is. */
    const load = async <T extends object>(answer: Observable<T>, former: T | undefined) => {
      const loaded = await ask(answer);
      return (client.isStandIn(loaded) && former) || loaded;
    };

    // A new sign-in may find what somebody has left who only closed the app.
    if (!current && session) {
      this.operatorService.clearOperators();
      await this.storage.removeOperatorData();
    }
    // It says where to ask for the products, and whether there can be points.
    const access = await ask(
      authService.getOSInformation().pipe(ifRefused({}), client.orStandIn<object>({}), defaultIfEmpty({})),
    );
    const operators = await ask(this.operatorService.getOperators());
    const available = await load(client.getAvailableProducts(), current?.products);
    // Without its products it looks as if the operator had nothing for the user.
    if (client.isStandIn(available) && !settingsService.suppressError)
      settingsService.handleErrorNotify(null, 'common.error.load.data', false);
    const products = available.kivEnabled
      ? await this.passLegalNotice(available, current?.products, ask)
      : available;
    const [theme, settings, labels] = await Promise.all([
      load(client.getTheme(products), current?.theme),
      ask(client.getSettings(products)),
      load(client.getCustomLabels(products), current?.customLabels),
    ]);
    return {
      products,
      theme,
      labels,
      settings:
        client.hasSettingsErrorOccured.value || client.isStandIn(settings)
          ? keepFeatures(settings, current?.settings)
          : settings,
      /** The next start must not find a stand-in on the device. */
      isWhole: ![access, operators, products, theme, settings, labels].some((part) => client.isStandIn(part)),
    };
  }

  /** Time and attendance needs the user's staff record, and nothing opens before its legal notice is accepted. */
  private async passLegalNotice(
    products: ProductsConfiguration,
    former: ProductsConfiguration | undefined,
    ask: Ask,
  ): Promise<ProductsConfiguration> {
    const { clientConfigurationService: client } = this;
    const userData = await ask(this.kivStaffService.getUserData());
    if (!userData) return client.standIn({ ...products, kivEnabled: !!former?.kivEnabled });
    if (userData.legalWarning) return products;
    if (localStorage.getItem(LocalKey.HasDeclinedLegalNotice)) return client.standIn(NO_PRODUCTS);

    this.awaitsLegalNotice.set(true);
    try {
      const { link } = NavigationLinks.KivLegalNotice;
      const opening = this.router.navigateByUrl(link).then(
        // Whoever works already may stay with what they have typed.
        () => former && this.router.url !== link && this.continueConfig(null),
        () => this.continueConfig(null),
      );
      const [isAccepted] = await Promise.all([ask(this.kivLegalNotice), opening]);
      if (isAccepted) return products;
      if (isAccepted === null) {
        // Nobody can answer what isn't shown. The products stay as they are for now and are loaded again later.
        client.hasSettingsErrorOccured.next(true);
        return client.standIn(former ?? NO_PRODUCTS);
      }
      localStorage.setItem(LocalKey.HasDeclinedLegalNotice, 'true');
      return client.standIn(NO_PRODUCTS);
    } finally {
      this.awaitsLegalNotice.set(false);
    }
  }

  private async startRetryTimer(): Promise<void> {
    const session = this.session.number;
    const failures = await this.retryService.getLoadConfigRetryInfo();
    if (session !== this.session.number) return;
    clearTimeout(this.retryTimer);
    this.retryTimer = setTimeout(() => void this.loadConfiguration(), retryDelay(failures));
  }
}

/** A day once the retries that are only minutes apart are used up. */
const retryDelay = (failures: LoadConfigRetryInfo | null) =>
  failures && failures.retryCount <= 0 ? environment.maxRetryDelay : environment.minRetryDelay;

/** Has the features stay on that the user works with. Engagement has news of its own, which stay the only ones. */
function keepFeatures(settings: FeatureSetting[], former: readonly FeatureSetting[] = []): FeatureSetting[] {
  const findFormer = (key: string) => former.find(({ featureKey }) => featureKey === key);
  const hadEngagement = findFormer('engagement')?.enabled;
  return settings.map((setting) => {
    const before = findFormer(setting.featureKey);
    return before?.enabled || (before?.featureKey === 'news' && hadEngagement) ? before : setting;
  });
}
