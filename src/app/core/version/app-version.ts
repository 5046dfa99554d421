export enum AppVersionStatus {
  CorrectVersion = 1,
  MustUpdate = 2,
  NewVersionAvailable = 3,
}

/** Which versions of the app the maker still wants in use. */
export interface RemoteVersionInfo {
  android_latest_version: string;
  android_min_version: string;
  ios_latest_version: string;
  ios_min_version: string;
  force_update: boolean;
  /** Where this platform's users get the latest version. */
  store_url: string;
  platform: string;
}

/** Browsers are judged like Android phones. Null when a version can't be read and the others give no reason to act. */
export function checkAppVersion(
  policy: RemoteVersionInfo | null,
  currentVersion: string,
): AppVersionStatus | null {
  if (!policy) return null;
  const isIos = policy.platform === 'ios';
  const current = getNumbersOfVersion(currentVersion);
  const minimum = getNumbersOfVersion(isIos ? policy.ios_min_version : policy.android_min_version);
  const latest = getNumbersOfVersion(isIos ? policy.ios_latest_version : policy.android_latest_version);
  if (versionIsLower(current, minimum)) return AppVersionStatus.MustUpdate;
  if (versionIsLower(current, latest)) return AppVersionStatus.NewVersionAvailable;
  return [...current, ...minimum, ...latest].includes(NaN) ? null : AppVersionStatus.CorrectVersion;
}

/** "2.3.1-beta" is 2, 3, 1; missing parts are 0. */
function getNumbersOfVersion(version: string): number[] {
  const [major, minor = '0', patch = '0'] = version.split('-')[0].split('.');
  return [major, minor, patch].map((part) => parseInt(part, 10));
}

function versionIsLower(version: number[], other: number[]): boolean {
  const difference = version.findIndex((part, index) => part !== other[index]);
  return version[difference] < other[difference];
}
