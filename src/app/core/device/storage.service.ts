import { Injectable } from '@angular/core';
import type { PreferencesPlugin } from '@capacitor/preferences';
import { hasPhoneShell } from './phone-shell';

/** What the package puts before a key in a browser, now and in its older versions. */
const PREFIX = 'CapacitorStorage.';
const OLD_PREFIX = '_cap_';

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
    'home-page',
  ] as const;

  /** The stored value; null when there is none or it can't be read. */
  async get<T>(key: string): Promise<T | null> {
    const value = await keep(
      async (store) => (await store.get({ key })).value,
      () => localStorage.getItem(PREFIX + key),
    );
    if (!value) return null;
    try {
      return JSON.parse(value) as T;
    } catch {
      return null;
    }
  }

  async set(key: string, value: unknown): Promise<void> {
    const text = JSON.stringify(value ?? null);
    await keep(
      (store) => store.set({ key, value: text }),
      () => localStorage.setItem(PREFIX + key, text),
    );
  }

  async remove(key: string): Promise<void> {
    await keep(
      (store) => store.remove({ key }),
      () => localStorage.removeItem(PREFIX + key),
    );
  }

  async clear(): Promise<void> {
    await keep(
      async (store) => {
        await store.clear();
        await store.removeOld(); // what older versions of the store left behind
      },
      () => {
        const isOurs = (key: string) => key.startsWith(PREFIX) || key.startsWith(OLD_PREFIX);
        for (const key of Object.keys(localStorage).filter(isOurs)) localStorage.removeItem(key);
      },
    );
  }
}

/** A phone's shell has a store of its own. A browser has one too, so it needn't fetch the package for it. */
async function keep<T>(onPhone: (store: PreferencesPlugin) => Promise<T>, inBrowser: () => T): Promise<T> {
  if (!hasPhoneShell()) return inBrowser();
  const { Preferences } = await import('@capacitor/preferences');
  return onPhone(Preferences);
}
