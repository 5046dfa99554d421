import { TestBed } from '@angular/core/testing';
import { StorageService } from '../device/storage.service';
import { SettingsService } from './settings.service';
import { ThemeService } from './theme.service';

describe('SettingsService', () => {
  it('empties the device, but for what the login page shows of the last operator', async () => {
    const settings = TestBed.inject(SettingsService);
    settings.setSettings([{ featureKey: 'zuno', enabled: true }]);
    for (const key of ['login-background-desktop', 'login-background-mobile', 'is-zuno-only']) {
      localStorage.setItem(key, `/${key}.webp`);
    }
    await settings.clearStorage();

    expect(await TestBed.inject(StorageService).get('appFeatures')).toBeNull();
    expect(Object.keys(localStorage).sort()).toEqual(['login-background-desktop', 'login-background-mobile']);
    // Chat still has to be asked about when it is switched off.
    expect(settings.isSettingEnabled('zuno')).toBe(true);
    expect(settings.isSettingEnabled('chat')).toBe(false);
  });
});

describe('ThemeService', () => {
  it.each([
    { desktop: '/a.jpg', mobile: '/b.jpg', shown: '/a.jpg' },
    { desktop: '/a.jpg', mobile: '', shown: '/assets/images/login/background-desktop.webp' },
    { desktop: undefined, mobile: undefined, shown: '/assets/images/login/background-desktop.webp' },
  ])('shows $shown for remembered pictures "$desktop" and "$mobile"', ({ desktop, mobile, shown }) => {
    if (desktop !== undefined) localStorage.setItem('login-background-desktop', desktop);
    if (mobile !== undefined) localStorage.setItem('login-background-mobile', mobile);
    expect(TestBed.inject(ThemeService).loginBackgroundDesktop).toBe(shown);
  });
});
