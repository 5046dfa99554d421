import { Injectable, inject } from '@angular/core';
import { Router } from '@angular/router';
import { firstValueFrom } from 'rxjs';
import { AUTH_SERVICE_TOKEN } from '../auth/auth.service';
import { SessionService } from '../auth/session.service';
import { UnsentTextsService } from '../text/unsent-texts.service';
import { UserService } from '../user/user.service';
import { Operator, OperatorType } from './configuration.models';
import { InitializationService } from './initialization.service';
import { LocalKey, keepLocalValues } from './local-storage';
import { OperatorService } from './operator.service';
import { SettingsService } from './settings.service';

/** Takes the user from one of their operators to another, and leaves nothing of the former behind. */
@Injectable({ providedIn: 'root' })
export class OperatorSwitchService {
  private readonly authService = inject(AUTH_SERVICE_TOKEN);
  private readonly initializationService = inject(InitializationService);
  private readonly operatorService = inject(OperatorService);
  private readonly router = inject(Router);
  private readonly session = inject(SessionService);
  private readonly settingsService = inject(SettingsService);
  private readonly unsentTexts = inject(UnsentTextsService);
  private readonly userService = inject(UserService);

  /** For whoever has asked about typed text. Fails when the user has to stay with the former operator. */
  async switchOperator(operator: Operator): Promise<void> {
    // Single sign-on leaves the page for that. Kept back by the browser's question, the switch would never end.
    await this.unsentTexts.giveUp(async () => {
      await this.activate(operator);
      this.userService.clear();
      this.session.renew();
    });
    if (operator.type === OperatorType.OS) this.authService.updateDefaultOperator(String(operator.id));
    await this.initializationService.loadConfiguration();
    if (this.settingsService.isSettingEnabled('zuno')) await this.obtainAccessCode();
    this.router.onSameUrlNavigation = 'reload'; // the same address shows something else now
  }

  private async activate(operator: Operator): Promise<void> {
    const { HasDeclinedLegalNotice, IsZunoOnly, IsZunoPending } = LocalKey;
    const takeBack = keepLocalValues([HasDeclinedLegalNotice, IsZunoOnly, IsZunoPending]);
    await this.settingsService.clearStorage(false);
    try {
      const { default: isActive } = await firstValueFrom(this.operatorService.setActiveOperator(operator));
      if (!isActive) throw new Error(`${operator.title} has been refused.`);
    } catch (error) {
      takeBack();
      throw error;
    }
  }

  /** Learning content asks for the code again; everything else works without it. */
  private async obtainAccessCode(): Promise<void> {
    try {
      await firstValueFrom(this.authService.obtainAccessCode());
    } catch (error) {
      this.settingsService.handleErrorNotify(error, 'common.error');
    }
  }
}
