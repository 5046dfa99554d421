import { Injectable, inject } from '@angular/core';
import { InitializationService, Operator, OperatorSwitchService, SettingsService } from '@app/core';
import { OrvelModalService } from '@app/ui';
import { loadAnewAtLast } from '@shared/load-anew';
import { firstValueFrom } from 'rxjs';

/** What the menus do with the operator that the user has picked. */
@Injectable({ providedIn: 'root' })
export class OperatorChangeService {
  private readonly initializationService = inject(InitializationService);
  private readonly modalService = inject(OrvelModalService);
  private readonly operatorSwitchService = inject(OperatorSwitchService);
  private readonly settingsService = inject(SettingsService);

  /**
   * Asks first if something typed would be lost. Completes only when the user stays with the former operator. Else the
   * whole page starts anew, at its first screen.
   */
  async changeOperator(operator: Operator): Promise<void> {
    if (!(await firstValueFrom(this.modalService.canLeave()))) return;
    const { isApplyingConfig } = this.initializationService;
    isApplyingConfig.set(true);
    try {
      await this.operatorSwitchService.switchOperator(operator);
    } catch (error) {
      isApplyingConfig.set(false);
      return this.settingsService.handleErrorNotify(error, 'common.error');
    }
    // In place of the page that is open: a step back would lead to what the former operator has there, such as a post.
    await this.initializationService
      .handleInitNavigationPage(undefined, { replaceUrl: true })
      .catch(() => undefined);
    return loadAnewAtLast(); // whatever covers the page stays until the new one is there
  }
}
