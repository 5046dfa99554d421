import { HttpErrorResponse } from '@angular/common/http';
import { ErrorHandler, Injectable, inject } from '@angular/core';
import { I18nService, LoggingService, NotificationService, environment } from '@app/core';
import { ErrorMessageService } from './error-message.service';

/** Tells the user of errors that the login page did not expect. */
@Injectable()
export class LoginErrorHandler implements ErrorHandler {
  private readonly errorMessageService = inject(ErrorMessageService);
  private readonly i18n = inject(I18nService);
  private readonly loggingService = inject(LoggingService);
  private readonly notificationService = inject(NotificationService);

  handleError(error: unknown): void {
    const isReply = error instanceof HttpErrorResponse;
    const message = isReply
      ? this.errorMessageService.getServerMessage(error)
      : this.errorMessageService.getClientMessage(error);
    this.loggingService.logError(message, isReply ? '' : this.errorMessageService.getClientStack(error));
    const text = environment.production ? this.i18n.translate('common.error') : message;
    this.notificationService.showToast('error', text);
  }
}
