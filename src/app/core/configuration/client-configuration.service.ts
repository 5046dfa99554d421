import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import {
  BehaviorSubject,
  Observable,
  OperatorFunction,
  catchError,
  forkJoin,
  map,
  of,
  switchMap,
  takeUntil,
} from 'rxjs';
import { AUTH_SERVICE_TOKEN } from '../auth/auth.service';
import { SessionService } from '../auth/session.service';
import { MapperService } from '../mapping/mapper.service';
import { ifRefused } from '../requests/if-refused';
import { ApiService } from '../settings/api.service';
import { environment } from '../settings/environment';
import {
  CustomLabel,
  DEFAULT_THEME,
  FeatureSetting,
  NO_PRODUCTS,
  ProductsConfiguration,
  ThemeConfiguration,
} from './configuration.models';
import { CustomLabelsMapper } from './custom-labels.mapper';
import {
  EmployeeProfileReply,
  EngagementSettingsReply,
  FeatureSettingsMapper,
  GamificationAccessReply,
  GamificationStatusType,
  LearningSettingsReply,
  StaffMenuEntryReply,
  TimeAndAttendanceReplies,
} from './feature-settings.mapper';
import { LearningBrandingMapper, LearningBrandingReply } from './learning-branding.mapper';
import { LearningProductsMapper, LearningProductsReply } from './learning-products.mapper';
import { OsApplicationReply, OsApplicationsProductsMapper } from './os-applications-products.mapper';
import { OsBrandingMapper, OsBrandingReply } from './os-branding.mapper';
import { LoadConfigRetryService } from './load-config-retry.service';
import { SettingsService } from './settings.service';

/** How users read a product's name. The device keeps these to tell which products have failed: never change them. */
export enum ProductLabel {
  Zuno = 'Zuno Learning',
  Engagement = 'Engagement',
  Kiv = 'Kexal',
}

const NO_GAMIFICATION: GamificationAccessReply = {
  operatorStatus: GamificationStatusType.Disabled,
  adminStatus: GamificationStatusType.Disabled,
};

/**
 * Loads the active operator's configuration. Nothing here fails: a fixed value stands in for what doesn't load. Only a
 * session that ends leaves its loads without an answer.
 */
@Injectable({ providedIn: 'root' })
export class ClientConfigurationService {
  private readonly api = inject(ApiService);
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly http = inject(HttpClient);
  private readonly mapper = inject(MapperService);
  private readonly retryService = inject(LoadConfigRetryService);
  private readonly session = inject(SessionService);
  private readonly settingsService = inject(SettingsService);

  /** Whether the configuration has to be loaded again soon. */
  readonly hasSettingsErrorOccured = new BehaviorSubject(false);
  private readonly standIns = new WeakSet<object>();

  getAvailableProducts(): Observable<ProductsConfiguration> {
    return this.requestProducts().pipe(this.orStandIn(NO_PRODUCTS), takeUntil(this.session.ended$));
  }

  getTheme(products: ProductsConfiguration): Observable<ThemeConfiguration> {
    return this.requestTheme(products).pipe(this.orStandIn(DEFAULT_THEME), takeUntil(this.session.ended$));
  }

  getSettings(products: ProductsConfiguration): Observable<FeatureSetting[]> {
    const { pavoEnabled, zunoEnabled, engagementEnabled, kivEnabled } = products;
    const request = <T>(isNeeded: boolean, settings: Observable<T>) =>
      pavoEnabled && isNeeded ? settings : of(null);
    return forkJoin({
      learning: request(zunoEnabled, this.requestLearningSettings()),
      engagement: request(
        engagementEnabled && !this.settingsService.isZunoOnly(),
        this.requestEngagementSettings(),
      ),
      gamification: request(this.canHaveGamification(), this.requestGamificationAccess()),
      timeAndAttendance: request(kivEnabled, this.requestTimeAndAttendanceSettings()),
    }).pipe(
      map((settings) => ({ ...settings, products, isZunoPending: this.settingsService.isZunoPending() })),
      switchMap((sources) => {
        const isForNow = !!sources.gamification && this.isStandIn(sources.gamification);
        const features$ = this.mapper.map(sources, FeatureSettingsMapper);
        return isForNow ? features$.pipe(map((features) => this.standIn(features))) : features$;
      }),
      takeUntil(this.session.ended$),
    );
  }

  getCustomLabels({ zunoEnabled }: ProductsConfiguration): Observable<CustomLabel[]> {
    if (!zunoEnabled) return of([]);
    const url = this.api.learning(environment.customLabelsApiEndpoint);
    return this.http
      .get<Record<string, string | null>>(url)
      .pipe(
        this.mapper.map(CustomLabelsMapper),
        this.orStandIn([{ labelKey: '' }]),
        takeUntil(this.session.ended$),
      );
  }

  /** Marks a copy of products, a theme, features or labels as good for now only. */
  standIn<T extends object>(value: T): T {
    const standIn = structuredClone(value);
    this.standIns.add(standIn);
    return standIn;
  }

  isStandIn(value: object): boolean {
    return this.standIns.has(value);
  }

  /** Goes on with a stand-in when the load fails, and has it tried again later. */
  orStandIn<T extends object>(value: T): OperatorFunction<T, T> {
    return catchError(() => {
      this.hasSettingsErrorOccured.next(true);
      return of(this.standIn(value));
    });
  }

  /** For a product whose settings have not loaded: tells the user, and has them loaded again later. */
  reportFailure(product: ProductLabel): void {
    void this.retryService.setLoadConfigRetryInfo(product);
    this.hasSettingsErrorOccured.next(true);
    this.settingsService.handleErrorNotify(null, 'common.error.load.settings-retry', false, true, {
      product,
    });
  }

  private requestProducts(): Observable<ProductsConfiguration> {
    const isKnownToPlatform =
      this.authService.isPlatformUser &&
      this.authService.hasOsPermission() &&
      !this.settingsService.isZunoOnly() &&
      this.authService.osConfig;
    if (isKnownToPlatform) {
      const path = environment.getOrvelOSActiveApplicationsApiEndpoint;
      const url = this.api.operatorPlatform(path, this.authService.osConfig?.defaultOperatorId);
      return this.http.get<OsApplicationReply[]>(url).pipe(this.mapper.map(OsApplicationsProductsMapper));
    }
    const url = this.api.learning(environment.getProductsEnabledApiEndpoint);
    return this.http.get<LearningProductsReply>(url).pipe(this.mapper.map(LearningProductsMapper));
  }

  private requestTheme({ zunoEnabled }: ProductsConfiguration): Observable<ThemeConfiguration> {
    if (zunoEnabled) {
      const url = this.api.learning(environment.brandingApiEndpoint);
      return this.http.get<LearningBrandingReply>(url).pipe(this.mapper.map(LearningBrandingMapper));
    }
    const { osConfig } = this.authService;
    if (!osConfig) return of(DEFAULT_THEME);
    const path = environment.getOrvelOSBrandingApiEndpoint;
    const url = this.api.operatorPlatform(path, osConfig.defaultOperatorId);
    return this.http.get<OsBrandingReply>(url).pipe(this.mapper.map(OsBrandingMapper));
  }

  private requestLearningSettings(): Observable<LearningSettingsReply | null> {
    const url = this.api.learning(environment.zunoSettingsApiEndpoint);
    return this.http.get<LearningSettingsReply>(url).pipe(this.orReport(ProductLabel.Zuno, null));
  }

  private requestEngagementSettings(): Observable<EngagementSettingsReply | null> {
    const url = this.api.engagement(environment.engagementSettingsApiEndpoint);
    return this.http.get<EngagementSettingsReply>(url).pipe(this.orReport(ProductLabel.Engagement, null));
  }

  private requestTimeAndAttendanceSettings(): Observable<TimeAndAttendanceReplies> {
    const { kivStaffEmployeeProfileApiEndpoint: profilePath, getStaffMenuOptions: menuPath } = environment;
    return forkJoin({
      employeeProfile: this.http.get<EmployeeProfileReply>(this.api.timeAndAttendance(profilePath)),
      staffMenu: this.http.get<StaffMenuEntryReply[]>(this.api.timeAndAttendance(menuPath)),
    }).pipe(this.orReport(ProductLabel.Kiv, { employeeProfile: { VisiblePastWeeksTA: 1 }, staffMenu: [] }));
  }

  /** Nobody is told of a failure, but the next start asks again. */
  private requestGamificationAccess(): Observable<GamificationAccessReply | null> {
    const path = environment.getOrvelOSOperatorGamificationAccessApiEndpoint;
    const url = this.api.gamification(path, this.authService.osConfig?.defaultOperatorId);
    return this.http.get<GamificationAccessReply>(url).pipe(
      ifRefused(null),
      catchError(() => of(this.standIn(NO_GAMIFICATION))),
    );
  }

  private canHaveGamification(): boolean {
    const { isPlatformUser, osConfig } = this.authService;
    return isPlatformUser && !!osConfig && environment.gamificationFlag === 'true';
  }

  private orReport<T, StandIn>(product: ProductLabel, standIn: StandIn): OperatorFunction<T, T | StandIn> {
    return catchError(() => {
      this.reportFailure(product);
      return of(standIn);
    });
  }
}
