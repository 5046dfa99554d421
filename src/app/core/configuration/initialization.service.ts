import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { BehaviorSubject } from 'rxjs';
import { AUTH_SERVICE_TOKEN } from '../auth/auth.service';
import { SettingsService } from './settings.service';

/** Brings the operator's configuration into the app. */
@Injectable({ providedIn: 'root' })
export class InitializationService {
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly router = inject(Router);
  private readonly settingsService = inject(SettingsService);
  private readonly isConfigurationApplied = new BehaviorSubject(false);

  /** Pages wait for this before they load. */
  readonly isConfigurationApplied$ = this.isConfigurationApplied.asObservable();

  async reInitialisation(): Promise<void> {
    if (this.authService.hasToken) this.isConfigurationApplied.next(true);
  }

  /** A new sign-in starts with this, so that it finds nothing of an earlier user's operator. */
  async clear(): Promise<void> {
    this.isConfigurationApplied.next(false);
    await this.settingsService.clearTheme();
  }

  /** Opens the first page after a sign-in. An address that leads nowhere must not keep the user on the login page. */
  async handleInitNavigationPage(address = '/home'): Promise<void> {
    await this.router.navigateByUrl(address).catch(() => this.router.navigateByUrl('/'));
  }
}
