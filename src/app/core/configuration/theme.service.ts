import { DOCUMENT, Injectable, inject, signal } from '@angular/core';
import { brandVariables } from './brand-variables';
import { BrandColors, ThemeConfiguration } from './configuration.models';
import { SettingsService } from './settings.service';

const LOGO_URL = '/assets/images/brand/pavo-logo.svg';
const NAV_ICON_URL = '/assets/images/brand/pavo-icon.svg';

/** How the app looks for the operator that the user works for. Where it has no picture, the app's own is shown. */
@Injectable({ providedIn: 'root' })
export class ThemeService {
  private readonly document = inject(DOCUMENT);
  private readonly settingsService = inject(SettingsService);
  private readonly loginBackgrounds = signal({
    desktop: '/assets/images/login/background-desktop.webp',
    mobile: '/assets/images/login/background-mobile.webp',
  });

  constructor() {
    const { brandColors } = this.settingsService;
    if (brandColors) this.updateBrandColors(brandColors);
    this.overwriteLoginBackgrounds();
  }

  get theme(): ThemeConfiguration | undefined {
    return this.settingsService.theme;
  }

  get loginBackgroundDesktop(): string {
    return this.loginBackgrounds().desktop;
  }

  get loginBackgroundMobile(): string {
    return this.loginBackgrounds().mobile;
  }

  get themeHomeImageUrl(): string | undefined {
    return this.theme?.bannerUrl || undefined;
  }

  getThemeLogoUrl(): string {
    return this.theme?.logoUrl || LOGO_URL;
  }

  getThemeLogoLightUrl(): string {
    return LOGO_URL;
  }

  getNavIconUrl(): string {
    return this.theme?.navIconUrl || NAV_ICON_URL;
  }

  /** Every style sheet reads these variables. */
  updateBrandColors(colors: BrandColors | undefined = this.theme?.colors): void {
    const { style } = this.document.documentElement;
    for (const [name, value] of Object.entries(colors ? brandVariables(colors) : {})) {
      style.setProperty(name, value);
    }
    const { loginBackgroundDesktop: desktop = '', loginBackgroundMobile: mobile = '' } = this.theme ?? {};
    this.loginBackgrounds.set({ desktop, mobile });
  }

  /** Takes the operator's pictures, or else those of the last one, when there are both. */
  overwriteLoginBackgrounds(): void {
    for (const source of [this.theme, this.settingsService]) {
      const { loginBackgroundDesktop: desktop, loginBackgroundMobile: mobile } = source ?? {};
      if (desktop && mobile) return this.loginBackgrounds.set({ desktop, mobile });
    }
  }
}
