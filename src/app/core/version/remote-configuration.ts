import { initializeApp } from 'firebase/app';
import { fetchAndActivate, getBoolean, getRemoteConfig, getString } from 'firebase/remote-config';
import { environment } from '../settings/environment';
import type { RemoteVersionInfo } from './app-version';

const DEFAULTS_FILE = '/assets/firebase/remote_config_defaults.json';

/** Only `FirebaseService` loads this file: it brings the client library along. */
export async function fetchVersionPolicy(platform: string): Promise<RemoteVersionInfo> {
  const { firebaseApiKey: apiKey, firebaseProjectId: projectId, firebaseAppId: appId } = environment;
  const configuration = getRemoteConfig(initializeApp({ apiKey, projectId, appId }));
  configuration.settings.minimumFetchIntervalMillis = 3600;
  await fetchAndActivate(configuration);
  configuration.defaultConfig = await (await fetch(DEFAULTS_FILE)).json();

  const system = platform === 'ios' ? 'ios' : 'android';
  return {
    android_latest_version: getString(configuration, 'android_latest_version'),
    android_min_version: getString(configuration, 'android_min_version'),
    ios_latest_version: getString(configuration, 'ios_latest_version'),
    ios_min_version: getString(configuration, 'ios_min_version'),
    force_update: getBoolean(configuration, `${system}_force_update_required`),
    store_url: getString(configuration, `${system}_force_update_store_url`),
    platform,
  };
}
