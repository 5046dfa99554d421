import { Injectable } from '@angular/core';
import type { PreferencesPlugin } from '@capacitor/preferences';
import { hasPhoneShell } from './phone-shell';

/**
 * Begins the keys of all that belongs to an operator or to what the user does there. Whatever is kept under such a key,
 * here or in the browser's own storage, is gone with the session.
 */
export const OPERATOR_DATA = 'operator.';

/** What the package puts before a key in a browser, now and in its older versions. */
const PREFIX = 'CapacitorStorage.';
const OLD_PREFIX = '_cap_';

/** Keeps values on the device between runs of the app, each as JSON text. */
@Injectable({ providedIn: 'root' })
export class StorageService {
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

  async removeOperatorData(): Promise<void> {
    // Searches in the document library are kept under names of their own.
    const isOperatorData = (key: string) =>
      key.startsWith(OPERATOR_DATA) || key.startsWith(PREFIX + OPERATOR_DATA) || key.endsWith('-search');
    for (const key of Object.keys(localStorage).filter(isOperatorData)) localStorage.removeItem(key);
    await keep(
      async (store) => {
        const { keys } = await store.keys();
        for (const key of keys.filter(isOperatorData)) await store.remove({ key });
      },
      () => undefined,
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
