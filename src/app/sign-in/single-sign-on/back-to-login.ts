import { inject } from '@angular/core';
import { Router } from '@angular/router';
import { AuthConstants, I18nService, NotificationService } from '@app/core';

/** Makes the way out of a failed sign-in: the login page, where the user can try again. */
export function injectBackToLogin(): () => void {
  const i18n = inject(I18nService);
  const notificationService = inject(NotificationService);
  const router = inject(Router);
  return () => {
    notificationService.showToast('error', i18n.translate('common.error'));
    void router.navigateByUrl(`/${AuthConstants.LoginPath}`);
  };
}
