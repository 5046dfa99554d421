import { Injectable, inject } from '@angular/core';
import { InitializationService } from '../configuration/initialization.service';
import { SettingsService } from '../configuration/settings.service';
import { AUTH_SERVICE_TOKEN } from './auth.service';

/** Signs the user out of the whole app and leaves nothing of theirs on the device. */
@Injectable({ providedIn: 'root' })
export class LogoutService {
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly initializationService = inject(InitializationService);
  private readonly settingsService = inject(SettingsService);

  async logout(): Promise<void> {
    this.authService.logout();
    await this.initializationService.clear();
    await this.settingsService.clearStorage();
  }
}
