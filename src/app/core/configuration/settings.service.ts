import { Injectable, inject, signal, untracked } from '@angular/core';
import { BehaviorSubject, Subject } from 'rxjs';
import { AUTH_SERVICE_TOKEN } from '../auth/auth.service';
import { OPERATOR_DATA, StorageService } from '../device/storage.service';
import { LearningSection } from '../navigation/learning-section';
import { NotificationService } from '../notifications/notification.service';
import { I18nService } from '../translation/i18n.service';
import {
  BrandColors,
  CustomLabel,
  DEFAULT_BRAND_COLOR,
  FeatureSetting,
  ProductsConfiguration,
  ThemeConfiguration,
} from './configuration.models';
import { LocalKey, keepLocalValues, readLocalRecord } from './local-storage';

interface OperatorConfiguration {
  theme: ThemeConfiguration;
  settings: readonly FeatureSetting[];
  customLabels: readonly CustomLabel[];
  products: ProductsConfiguration;
}

/** Where the device keeps each part. */
const CONFIGURATION_KEYS = {
  theme: `${OPERATOR_DATA}themeConfig`,
  settings: `${OPERATOR_DATA}appFeatures`,
  customLabels: `${OPERATOR_DATA}customLabels`,
  products: `${OPERATOR_DATA}orvelProducts`,
} as const;

const FEATURE_TAB_KEY = 'feature-tab';

/** What the login page shows of the last operator, and what the next sign-in has to know: a sign-out leaves it. */
const REMEMBERED_KEYS = [
  LocalKey.LoginBackgroundDesktop,
  LocalKey.LoginBackgroundMobile,
  LocalKey.BrandColor,
  LocalKey.AsksForPassword,
];

/** What a switch of operator makes out of date, but a sign-in or the login page still needs. */
const SWITCHED_KEYS = [
  LocalKey.LoginBackgroundDesktop,
  LocalKey.LoginBackgroundMobile,
  LocalKey.IsZunoPending,
  LocalKey.IsZunoOnly,
];

/** The active operator's configuration: in memory for quick questions, on the device for the next start. */
@Injectable({ providedIn: 'root' })
export class SettingsService {
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);
  private readonly storage = inject(StorageService);

  /** What follows from it is done again only when something has changed. */
  private readonly configuration = signal<Partial<OperatorConfiguration>>({}, { equal: isSameRecord });
  private readonly defaultThemeColorApplied = new BehaviorSubject(false);
  private readonly loadConfigs = new Subject<void>();

  /** Whether the operator has no colour of its own; large areas then show the gradient of the house. */
  readonly defaultThemeColorApplied$ = this.defaultThemeColorApplied.asObservable();
  /** Asks for the configuration to be loaded again. */
  readonly loadConfigs$ = this.loadConfigs.asObservable();

  /** Whether a load that was asked for here is running, and whether it keeps a failure to itself. */
  loadingSettings = false;
  suppressError = false;

  constructor() {
    void this.getStorageThemeConfiguration().then((theme) => {
      if (theme && !this.theme) this.showDefaultThemeColor(theme);
    });
  }

  get theme(): ThemeConfiguration | undefined {
    return this.configuration().theme;
  }

  get settings(): readonly FeatureSetting[] | undefined {
    return this.configuration().settings;
  }

  get customLabels(): readonly CustomLabel[] | undefined {
    return this.configuration().customLabels;
  }

  get products(): ProductsConfiguration | undefined {
    return this.configuration().products;
  }

  get loginBackgroundDesktop(): string | null {
    return localStorage.getItem(LocalKey.LoginBackgroundDesktop);
  }

  get loginBackgroundMobile(): string | null {
    return localStorage.getItem(LocalKey.LoginBackgroundMobile);
  }

  /** The last operator's. */
  get brandColors(): BrandColors | null {
    return readLocalRecord(LocalKey.BrandColor);
  }

  setProducts(products: ProductsConfiguration, isStored = true): void {
    this.setPart('products', products, isStored);
  }

  setTheme(theme: ThemeConfiguration, isStored = true): void {
    this.setPart('theme', theme, isStored);
    this.showDefaultThemeColor(theme);
  }

  setSettings(settings: readonly FeatureSetting[], isStored = true): void {
    this.setPart('settings', settings, isStored);
  }

  setCustomLabels(customLabels: readonly CustomLabel[], isStored = true): void {
    this.setPart('customLabels', customLabels, isStored);
  }

  getStorageThemeConfiguration(): Promise<ThemeConfiguration | null> {
    return this.storage.get(CONFIGURATION_KEYS.theme);
  }

  getStorageSettingsConfiguration(): Promise<FeatureSetting[] | null> {
    return this.storage.get(CONFIGURATION_KEYS.settings);
  }

  getStorageCustomLabelsConfigurations(): Promise<CustomLabel[] | null> {
    return this.storage.get(CONFIGURATION_KEYS.customLabels);
  }

  getStorageProductsConfigurations(): Promise<ProductsConfiguration | null> {
    return this.storage.get(CONFIGURATION_KEYS.products);
  }

  /** Takes up the stored configuration, but only a whole one. Answers whether there was one. */
  async checkAreAllConfigsAvailableAndApply(): Promise<boolean> {
    const theme = await this.getStorageThemeConfiguration();
    const settings = await this.getStorageSettingsConfiguration();
    const customLabels = await this.getStorageCustomLabelsConfigurations();
    const products = await this.getStorageProductsConfigurations();
    if (!theme || !settings || !customLabels || !products) return false;
    this.configuration.set({ theme, settings, customLabels, products });
    this.showDefaultThemeColor(theme);
    return true;
  }

  /** Puts the operator's own words in place of the app's, and gives back those of an earlier operator. */
  async overwriteCustomLabels(): Promise<void> {
    await this.i18n.resetTranslations();
    for (const { labelKey, labelValue } of this.customLabels ?? []) {
      if (labelValue) this.i18n.overwriteTranslation(labelKey, labelValue);
    }
  }

  /** A list from before an update may lack a newer key: asking for that one has the configuration loaded again. */
  isSettingEnabled(featureKey: string): boolean {
    if (!this.settings) return false;
    const enabled = this.findSetting(featureKey)?.enabled;
    if (enabled === undefined && !this.loadingSettings) {
      this.loadingSettings = true;
      this.suppressError = true;
      untracked(() => this.loadConfigs.next()); // templates ask too, and may not change what others show
    }
    return enabled ?? false;
  }

  getSettingValue(featureKey: string): number | undefined {
    return this.isSettingEnabled(featureKey) ? this.findSetting(featureKey)?.value : undefined;
  }

  isChatEnabled(): boolean {
    return ['individualChat', 'groupChat', 'groupChatOnly'].some((key) => this.isSettingEnabled(key));
  }

  /** Whether there is anything that the user could do here. An operator of whom nothing is known counts as valid. */
  async isValidOperator(): Promise<boolean> {
    const products = this.products ?? (await this.getStorageProductsConfigurations());
    if (!products) return true;
    const { zunoEnabled, engagementEnabled, kivEnabled, pavoEnabled, complianceEnabled } = products;
    const canLearn = zunoEnabled && !this.isZunoPending();
    return pavoEnabled && (canLearn || engagementEnabled || kivEnabled || complianceEnabled);
  }

  /** Whether the user's learning account at this operator still waits for approval. */
  isZunoPending(): boolean {
    const isPending = localStorage.getItem(LocalKey.IsZunoPending);
    if (isPending === null) this.setIsZunoPending(false);
    return isPending === 'true';
  }

  setIsZunoPending(isPending: boolean): void {
    localStorage.setItem(LocalKey.IsZunoPending, String(isPending));
  }

  /** Whether the operator is one that only the learning service knows. */
  isZunoOnly(): boolean {
    const isZunoOnly = localStorage.getItem(LocalKey.IsZunoOnly);
    return isZunoOnly === null ? !this.authService.isPlatformUser : isZunoOnly === 'true';
  }

  setIsZunoOnly(isZunoOnly: boolean): void {
    localStorage.setItem(LocalKey.IsZunoOnly, String(isZunoOnly));
  }

  /** Removes the stored configuration, and remembers the operator's looks for the login page. */
  async clearTheme(): Promise<void> {
    this.setIsZunoPending(false);
    this.setIsZunoOnly(false);
    if (this.theme) {
      localStorage.setItem(LocalKey.LoginBackgroundDesktop, this.theme.loginBackgroundDesktop);
      localStorage.setItem(LocalKey.LoginBackgroundMobile, this.theme.loginBackgroundMobile);
      localStorage.setItem(LocalKey.BrandColor, JSON.stringify(this.theme.colors));
    }
    await this.storage.removeOperatorData();
  }

  /** Empties the device, but for what the login page shows; or removes only what belongs to the operator. */
  async clearStorage(all = true): Promise<void> {
    if (!all) {
      for (const key of SWITCHED_KEYS) localStorage.removeItem(key);
      return this.storage.removeOperatorData();
    }
    const bringBack = keepLocalValues(REMEMBERED_KEYS);
    localStorage.clear();
    bringBack();
    await this.storage.clear();
  }

  handleErrorNotify(error: unknown, key: string, log = true, toast = true, parameters = {}): void {
    if (log) console.error(error);
    if (toast) this.notificationService.showToast('error', this.i18n.translate(key, parameters));
  }

  /** The list that the user saw last: the way back from an item's page leads there. */
  setFeatureTab(section: LearningSection): Promise<void> {
    return this.storage.set(FEATURE_TAB_KEY, section);
  }

  getFeatureTab(): Promise<LearningSection | null> {
    return this.storage.get(FEATURE_TAB_KEY);
  }

  removeFeatureTab(): Promise<void> {
    return this.storage.remove(FEATURE_TAB_KEY);
  }

  /** A value that isn't stored holds until the app is closed; the device keeps what it has. */
  private setPart<Part extends keyof OperatorConfiguration>(
    part: Part,
    value: OperatorConfiguration[Part],
    isStored: boolean,
  ): void {
    this.configuration.update((configuration) => ({ ...configuration, [part]: value }));
    if (isStored) void this.storage.set(CONFIGURATION_KEYS[part], value);
  }

  private showDefaultThemeColor({ colors }: ThemeConfiguration): void {
    this.defaultThemeColorApplied.next(colors.orvelColorBrand === DEFAULT_BRAND_COLOR.color);
  }

  private findSetting(featureKey: string): FeatureSetting | undefined {
    return this.settings?.find((setting) => setting.featureKey === featureKey);
  }
}

const isSameRecord = (one: object, other: object) => JSON.stringify(one) === JSON.stringify(other);
