import { Injectable, inject } from '@angular/core';
import { I18nService } from '../translation/i18n.service';
import { NotificationService } from '../notifications/notification.service';
import { openInWebView } from './in-app-browser';
import { hasPhoneShell } from './phone-shell';

/**
 * Opens what lies outside the app. Addresses come from services and operators, so only web pages open, and they get
 * no hold of the app's window. The user hears of an address that can't be opened.
 */
@Injectable({ providedIn: 'root' })
export class OutsideAddressService {
  private readonly i18n = inject(I18nService);
  private readonly notifications = inject(NotificationService);

  /** In the app's own browser on a phone, else in a new window. False when nothing has opened. */
  async open(address: string | null | undefined): Promise<boolean> {
    if (!address || !/^https?:\/\//i.test(address)) {
      this.notifications.showToast('error', this.i18n.translate('common.error'));
      return false;
    }
    if (hasPhoneShell()) await openInWebView(address);
    else window.open(address, '_blank', 'noopener');
    return true;
  }
}
