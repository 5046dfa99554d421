import { Injectable, inject } from '@angular/core';
import { InitializationService } from '../configuration/initialization.service';
import { OperatorService } from '../configuration/operator.service';
import { SettingsService } from '../configuration/settings.service';
import { StorageService } from '../device/storage.service';
import { PushNotificationService } from '../push/push-notification.service';
import { UnsentTextsService } from '../text/unsent-texts.service';
import { UserService } from '../user/user.service';
import { AUTH_SERVICE_TOKEN } from './auth.service';
import { CHAT_CONNECTION_TOKEN, CHAT_DRAFTS_KEY } from './chat-connection.token';

/**
 * Signs the user out of the whole app and leaves nothing of theirs on the device. Only whoever hasn't been asked, as their
 * sign-in has run out, finds their chat drafts again.
 */
@Injectable({ providedIn: 'root' })
export class LogoutService {
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly chatConnection = inject(CHAT_CONNECTION_TOKEN);
  private readonly initializationService = inject(InitializationService);
  private readonly operatorService = inject(OperatorService);
  private readonly pushNotificationService = inject(PushNotificationService);
  private readonly settingsService = inject(SettingsService);
  private readonly storage = inject(StorageService);
  private readonly unsentTexts = inject(UnsentTextsService);
  private readonly userService = inject(UserService);

  async logout(): Promise<void> {
    const { hasAsked } = this.unsentTexts;
    this.userService.clear();
    this.authService.logout();
    await this.initializationService.clear();
    this.operatorService.clearOperators();
    const drafts = hasAsked ? null : await this.storage.get(CHAT_DRAFTS_KEY);
    await this.settingsService.clearStorage();
    if (drafts) await this.storage.set(CHAT_DRAFTS_KEY, drafts);
    if (this.settingsService.isChatEnabled()) this.chatConnection.disconnect();
    await this.pushNotificationService.disablePushNotifications(); // which a reload would cut short
  }
}
