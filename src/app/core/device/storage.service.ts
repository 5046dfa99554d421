import { Injectable } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import type { PreferencesPlugin } from '@capacitor/preferences';
import { PreferencesWeb } from '@capacitor/preferences/dist/esm/web';

// The package's own door loads the browser's half on first use, and the start would wait for that download.
const Preferences = registerPlugin<PreferencesPlugin>('Preferences', { web: () => new PreferencesWeb() });

/** Keeps values on the device between runs of the app, each as JSON text. */
@Injectable({ providedIn: 'root' })
export class StorageService {
  /** What belongs to the operator's configuration. Some of it lies in the browser's local storage. */
  readonly clearableStorageKeys = [
    'themeConfig',
    'customLabels',
    'appFeatures',
    'orvelProducts',
    'load-configuration-retry',
    'login-background-desktop',
    'login-background-mobile',
    'is-zuno-pending',
    'is-zuno-only',
    'available-operators',
  ] as const;

  /** The stored value; null when there is none or it can't be read. */
  async get<T>(key: string): Promise<T | null> {
    const { value } = await Preferences.get({ key });
    if (!value) return null;
    try {
      return JSON.parse(value) as T;
    } catch {
      return null;
    }
  }

  async set(key: string, value: unknown): Promise<void> {
    await Preferences.set({ key, value: JSON.stringify(value ?? null) });
  }

  async remove(key: string): Promise<void> {
    await Preferences.remove({ key });
  }

  async clear(): Promise<void> {
    await Preferences.clear();
    await Preferences.removeOld(); // what older versions of the store left behind
  }
}
