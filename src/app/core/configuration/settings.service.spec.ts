import { TestBed } from '@angular/core/testing';
import { AuthMethod } from '../auth/auth.models';
import { startApp } from '../auth/testing/sign-in';
import { I18nService } from '../translation/i18n.service';
import { SettingsService } from './settings.service';
import { operatorProducts, operatorTheme } from './testing/configuration';

const THEME = operatorTheme({ loginBackgroundDesktop: '/wide.webp', loginBackgroundMobile: '/tall.webp' });

const PASSWORD = AuthMethod.PasswordLogin;
const LEARNING_USER = { method: PASSWORD, token: { token: 'learning' } };
const PLATFORM_USER = { method: PASSWORD, token: { access_token: 'platform' } };

async function start(user = LEARNING_USER as Parameters<typeof startApp>[0]) {
  const { storage } = await startApp(user);
  return { settings: TestBed.inject(SettingsService), storage };
}

describe('SettingsService', () => {
  it('takes up a stored configuration, but only a whole one', async () => {
    const { settings, storage } = await start();
    settings.setProducts(operatorProducts());
    settings.setSettings([{ featureKey: 'zuno', enabled: true }]);
    settings.setCustomLabels([]);
    settings.setTheme(THEME, false);
    expect(await settings.checkAreAllConfigsAvailableAndApply()).toBe(false);

    await storage.set('operator.themeConfig', { ...THEME, logoUrl: '/logo.svg' });
    expect(settings.theme?.logoUrl).toBe('');
    expect(await settings.checkAreAllConfigsAvailableAndApply()).toBe(true);
    expect(settings.theme?.logoUrl).toBe('/logo.svg');
  });

  it('knows from the stored theme, before anything is loaded, that the operator has no colour', async () => {
    const { storage } = await startApp();
    await storage.set('operator.themeConfig', THEME);
    const shown: boolean[] = [];
    TestBed.inject(SettingsService).defaultThemeColorApplied$.subscribe((isShown) => shown.push(isShown));
    await vi.waitFor(() => expect(shown).toEqual([false, true]));
  });

  it('has the configuration loaded again, once, when a key is missing in it', async () => {
    const { settings } = await start();
    let reloads = 0;
    settings.loadConfigs$.subscribe(() => reloads++);
    expect(settings.isSettingEnabled('zuno')).toBe(false);
    expect(reloads).toBe(0);

    settings.setSettings([
      { featureKey: 'shiftsWeeksAgo', enabled: true, value: 2 },
      { featureKey: 'shiftsFutureWeeks', enabled: false, value: 0 },
    ]);
    expect(settings.getSettingValue('shiftsWeeksAgo')).toBe(2);
    expect(settings.getSettingValue('shiftsFutureWeeks')).toBeUndefined();
    expect(reloads).toBe(0);

    expect([settings.isSettingEnabled('zuno'), settings.isSettingEnabled('zuno')]).toEqual([false, false]);
    expect(reloads).toBe(1);
    expect(settings.suppressError).toBe(true);
  });

  it.each([
    { products: { complianceEnabled: true }, isPending: false, isValid: true },
    { products: { zunoEnabled: true }, isPending: false, isValid: true },
    { products: { zunoEnabled: true }, isPending: true, isValid: false },
    { products: { zunoEnabled: true, pavoEnabled: false }, isPending: false, isValid: false },
    { products: undefined, isPending: false, isValid: true },
  ])('answers $isValid for $products, pending: $isPending', async ({ products, isPending, isValid }) => {
    const { settings, storage } = await start();
    settings.setIsZunoPending(isPending);
    if (products) await storage.set('operator.orvelProducts', operatorProducts(products));
    expect(await settings.isValidOperator()).toBe(isValid);
  });

  it.each([
    { name: 'a learning token', user: LEARNING_USER, isZunoOnly: true },
    { name: 'a platform token', user: PLATFORM_USER, isZunoOnly: false },
  ])('takes the operator of a user with $name for "learning only": $isZunoOnly', async (row) => {
    const { settings } = await start(row.user);
    expect(settings.isZunoOnly()).toBe(row.isZunoOnly);
    settings.setIsZunoOnly(!row.isZunoOnly);
    expect(settings.isZunoOnly()).toBe(!row.isZunoOnly);
  });

  it("puts the operator's own words over the app's, where it has some", async () => {
    const { settings } = await start();
    const i18n = TestBed.inject(I18nService);
    vi.spyOn(i18n, 'resetTranslations').mockResolvedValue();
    i18n.useLanguage('en');
    settings.setCustomLabels([
      { labelKey: 'tile.news', labelValue: 'Ember' },
      { labelKey: 'tile.goal', labelValue: '' },
    ]);
    await settings.overwriteCustomLabels();
    expect([i18n.translate('tile.news'), i18n.translate('tile.goal')]).toEqual(['Ember', 'Goal']);
  });

  it('empties the device, but for what the login page shows of the last operator', async () => {
    const { settings, storage } = await start();
    settings.setTheme(THEME);
    settings.setSettings([{ featureKey: 'groupChat', enabled: true }]);
    await settings.clearTheme();
    expect(await storage.get('operator.appFeatures')).toBeNull();
    await storage.set('feature-tab', 'Home');

    await settings.clearStorage();
    expect({ ...localStorage }).toEqual({
      'login-background-desktop': '/wide.webp',
      'login-background-mobile': '/tall.webp',
      'brand-color': JSON.stringify(THEME.colors),
    });
    // Chat still has to be asked about when it is switched off.
    expect(settings.isChatEnabled()).toBe(true);
  });

  it('removes only what belongs to the operator before a switch', async () => {
    const { settings, storage } = await start();
    settings.setProducts(operatorProducts());
    settings.setIsZunoOnly(true);
    await storage.set('feature-tab', 'Home');
    await settings.clearStorage(false);
    expect(await storage.get('operator.orvelProducts')).toBeNull();
    expect(localStorage.getItem('is-zuno-only')).toBeNull();
    expect(await settings.getFeatureTab()).toBe('Home');
  });
});
