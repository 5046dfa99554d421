import { TestBed } from '@angular/core/testing';
import { startApp } from '../auth/testing/sign-in';
import { BrandColors } from './configuration.models';
import { SettingsService } from './settings.service';
import { operatorTheme } from './testing/configuration';
import { ThemeService } from './theme.service';

const { colors: HOUSE_COLORS } = operatorTheme();
const RED: BrandColors = {
  orvelColorBrand: '#C8102E',
  orvelColorBrandR: 200,
  orvelColorBrandG: 16,
  orvelColorBrandB: 46,
};

const { style } = document.documentElement;

/** The style variables that are written, by the ends of their names. */
const writtenVariables = () =>
  Object.fromEntries(
    Array.from(style, (name) => [name.replace('--orvel-color-brand', ''), style.getPropertyValue(name)]),
  );

describe('ThemeService', () => {
  beforeEach(() => startApp());
  afterEach(() => void (style.cssText = ''));

  it('derives the shades from the brand colour', () => {
    TestBed.inject(ThemeService).updateBrandColors(RED);
    expect(writtenVariables()).toEqual({
      '': '#C8102E',
      '-r': '200',
      '-g': '16',
      '-b': '46',
      '-shade': '#8f0007',
      '-tint': '#e86865',
      '-transparentized': '#c8102e40',
      '-100': '#fcf1f3',
      '-a100': '#f4d1d7',
      '-a200': '#f8e2e5',
      '-200': '#f6dade',
      '-300': '#C8102E',
      '-400': '#d9596e',
      '--orvel-brand-background': '#C8102E',
    });
  });

  it.each([
    { text: '#301E4A', written: ['', '-r', '-g', '-b', '-shade', '-tint', '-transparentized'] },
    { text: 'no colour', written: ['', '-r', '-g', '-b'] },
  ])('leaves the rest to the style sheets for "$text", also after another brand', ({ text, written }) => {
    const theme = TestBed.inject(ThemeService);
    theme.updateBrandColors(RED);
    theme.updateBrandColors({ ...HOUSE_COLORS, orvelColorBrand: text });
    expect(Object.keys(writtenVariables())).toEqual(written);
  });

  it.each([
    { text: '#301e4a', brand: '#301e4a' },
    { text: 'C8102e', brand: '#C8102e' },
  ])('writes "$text" as a colour with shades of its own', ({ text, brand }) => {
    TestBed.inject(ThemeService).updateBrandColors({ ...HOUSE_COLORS, orvelColorBrand: text });
    expect(writtenVariables()).toMatchObject({ '': brand, '-300': brand, '-100': expect.any(String) });
  });

  it("starts with the last operator's colours", () => {
    localStorage.setItem('brand-color', JSON.stringify(RED));
    TestBed.inject(ThemeService);
    expect(writtenVariables()).toMatchObject({ '': '#C8102E', '-400': '#d9596e' });
  });

  it.each([
    { desktop: '/a.jpg', mobile: '/b.jpg', shown: '/a.jpg' },
    { desktop: '/a.jpg', mobile: '', shown: '/assets/images/login/background-desktop.webp' },
    { desktop: undefined, mobile: undefined, shown: '/assets/images/login/background-desktop.webp' },
  ])('shows $shown for remembered pictures "$desktop" and "$mobile"', ({ desktop, mobile, shown }) => {
    if (desktop !== undefined) localStorage.setItem('login-background-desktop', desktop);
    if (mobile !== undefined) localStorage.setItem('login-background-mobile', mobile);
    expect(TestBed.inject(ThemeService).loginBackgroundDesktop).toBe(shown);
  });

  it("shows the operator's pictures, and the app's own in place of those that it lacks", () => {
    const theme = TestBed.inject(ThemeService);
    const pictures = { loginBackgroundDesktop: '/wide.webp', loginBackgroundMobile: '/tall.webp' };
    TestBed.inject(SettingsService).setTheme(operatorTheme({ ...pictures, logoUrl: '/logo.svg' }));
    theme.overwriteLoginBackgrounds();
    expect(theme.loginBackgroundMobile).toBe('/tall.webp');
    expect(theme.getThemeLogoUrl()).toBe('/logo.svg');
    expect(theme.getNavIconUrl()).toBe('/assets/images/brand/pavo-icon.svg');
    expect(theme.themeHomeImageUrl).toBeUndefined();
  });
});
