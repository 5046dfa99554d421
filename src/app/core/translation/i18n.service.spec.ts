import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { I18nService } from './i18n.service';

const english = {
  'common.error': 'An error has occurred',
  'common.error.load.data': 'Error loading data',
  'about.version': 'Version {{version}}',
  'profile.share-record': 'Share with {{ companyName }}',
};

describe('I18nService', () => {
  let i18n: I18nService;
  const deviceLanguage = (...languages: string[]) =>
    vi.spyOn(navigator, 'languages', 'get').mockReturnValue(languages);

  beforeEach(() => {
    vi.stubGlobal('fetch', async (address: string) =>
      address.endsWith('/en.json') ? Response.json(english) : new Response('', { status: 404 }),
    );
    TestBed.configureTestingModule({ providers: [provideTranslateService()] });
    i18n = TestBed.inject(I18nService);
  });

  it.each([
    { device: ['nb-NO'], language: 'no' },
    { device: ['nn'], language: 'no' },
    { device: ['pt_BR', 'en'], language: 'pt' },
    { device: ['el'], language: 'el' },
    { device: ['zh-CN'], language: 'en' },
    { device: [], language: 'en' },
  ])('serves a device that prefers $device in "$language"', ({ device, language }) => {
    deviceLanguage(...device);
    expect(i18n.getSupportedLanguage('en')).toBe(language);
  });

  it.each([
    { key: 'common.error', text: 'An error has occurred' },
    { key: 'common.error.load.data', text: 'Error loading data' },
    { key: 'about.version', parameters: { version: 2.1 }, text: 'Version 2.1' },
    { key: 'about.version', parameters: {}, text: 'Version {{version}}' },
    { key: 'about.version', text: 'Version {{version}}' },
    { key: 'profile.share-record', parameters: { companyName: 'Casa' }, text: 'Share with Casa' },
    { key: 'Saved. See you at 18.00!', text: 'Saved. See you at 18.00!' },
    { key: '', text: '' },
  ])('translates "$key" with $parameters as "$text"', async ({ key, parameters, text }) => {
    await i18n.init();
    expect(i18n.translate(key, parameters)).toBe(text);
  });

  it('shows an operator’s own word until the texts are reset', async () => {
    await i18n.init();
    i18n.overwriteTranslation('common.error', 'Oops');
    expect(i18n.translate('common.error')).toBe('Oops');
    expect(i18n.translate('common.error.load.data')).toBe('Error loading data');

    await i18n.resetTranslations();
    expect(i18n.translate('common.error')).toBe('An error has occurred');
  });

  it('falls back to English when a language cannot be loaded, and fails without English', async () => {
    deviceLanguage('de');
    await i18n.init();
    expect(i18n.getCurrentCulture()).toBe('en');
    expect(i18n.translate('common.error')).toBe('An error has occurred');

    TestBed.resetTestingModule().configureTestingModule({ providers: [provideTranslateService()] });
    vi.stubGlobal('fetch', async () => new Response('', { status: 503 }));
    await expect(TestBed.inject(I18nService).init()).rejects.toThrow();
  });
});
