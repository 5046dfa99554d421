import { AppVersionStatus, checkAppVersion } from './app-version';

const { CorrectVersion, MustUpdate, NewVersionAvailable } = AppVersionStatus;

describe('checkAppVersion', () => {
  it.each([
    { version: '2.3.0', minimum: '2.3.1', latest: '2.3.1', status: MustUpdate },
    { version: '2.3.0', minimum: '2.0.0', latest: '2.4.0', status: NewVersionAvailable },
    { version: '2.3.0-rc', minimum: '2.3.0', latest: '2.3.0', status: CorrectVersion },
    { version: '10.0.0', minimum: '9.9.9', latest: '9.9.9', status: CorrectVersion },
    { version: '2.0.9', minimum: '1.10.0', latest: '2.1', status: NewVersionAvailable },
    { version: '2.3.0', minimum: '', latest: '2.4.0', status: NewVersionAvailable },
    { version: '2.3.0', minimum: 'soon', latest: '2.3.0', status: null },
  ])('judges $version by $minimum and $latest', ({ version, minimum, latest, status }) => {
    const policy = {
      android_min_version: minimum,
      android_latest_version: latest,
      ios_min_version: '0.0.1',
      ios_latest_version: '99.0.0',
      force_update: true,
      store_url: '',
    };
    expect(checkAppVersion({ ...policy, platform: 'web' }, version)).toBe(status);
    expect(checkAppVersion({ ...policy, platform: 'ios' }, version)).toBe(NewVersionAvailable);
  });
});
