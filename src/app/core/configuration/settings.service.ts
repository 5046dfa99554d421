import { Injectable, inject } from '@angular/core';
import { StorageService } from '../device/storage.service';

/** One switch of the operator's configuration. */
export interface FeatureSetting {
  featureKey: string;
  enabled: boolean;
  value?: number;
}

/** What the login page shows of the last operator, so it outlives a sign-out. */
const REMEMBERED_KEYS = ['login-background-desktop', 'login-background-mobile', 'brand-color'];

/** The active operator's configuration, in memory and on the device. */
@Injectable({ providedIn: 'root' })
export class SettingsService {
  private readonly storage = inject(StorageService);
  settings: readonly FeatureSetting[] | null = null;

  get loginBackgroundDesktop(): string | null {
    return localStorage.getItem('login-background-desktop');
  }

  get loginBackgroundMobile(): string | null {
    return localStorage.getItem('login-background-mobile');
  }

  setSettings(settings: readonly FeatureSetting[]): void {
    this.settings = settings;
    void this.storage.set('appFeatures', settings);
  }

  isSettingEnabled(featureKey: string): boolean {
    return this.settings?.find((setting) => setting.featureKey === featureKey)?.enabled ?? false;
  }

  /** Removes the stored configuration. */
  async clearTheme(): Promise<void> {
    for (const key of ['themeConfig', 'appFeatures', 'customLabels', 'orvelProducts']) {
      await this.storage.remove(key);
    }
  }

  /** Empties the device, but for what the login page shows. */
  async clearStorage(): Promise<void> {
    const remembered = REMEMBERED_KEYS.map((key) => [key, localStorage.getItem(key)] as const);
    localStorage.clear();
    for (const [key, value] of remembered) if (value !== null) localStorage.setItem(key, value);
    await this.storage.clear();
  }
}
