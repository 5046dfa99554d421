import { Injectable, inject, signal } from '@angular/core';
import { SettingsService } from './settings.service';

/** How the app looks for the operator that the user works for. */
@Injectable({ providedIn: 'root' })
export class ThemeService {
  private readonly settingsService = inject(SettingsService);
  private readonly loginBackgrounds = signal({
    desktop: '/assets/images/login/background-desktop.webp',
    mobile: '/assets/images/login/background-mobile.webp',
  });

  constructor() {
    this.overwriteLoginBackgrounds();
  }

  get loginBackgroundDesktop(): string {
    return this.loginBackgrounds().desktop;
  }

  get loginBackgroundMobile(): string {
    return this.loginBackgrounds().mobile;
  }

  /** Takes the last operator's pictures when it has both. */
  overwriteLoginBackgrounds(): void {
    const { loginBackgroundDesktop: desktop, loginBackgroundMobile: mobile } = this.settingsService;
    if (desktop && mobile) this.loginBackgrounds.set({ desktop, mobile });
  }
}
