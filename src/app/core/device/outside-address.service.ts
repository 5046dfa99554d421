import { Injectable, inject } from '@angular/core';
import { openWindow } from '@shared/open-window';
import { readWebAddress } from '@shared/read-web-address';
import { NotificationService } from '../notifications/notification.service';
import { environment } from '../settings/environment';
import { I18nService } from '../translation/i18n.service';
import { openInWebView } from './in-app-browser';
import { hasPhoneShell } from './phone-shell';
import { SecondTapService } from './second-tap.service';

type Address = string | null | undefined;
type AddressRequest = () => Promise<Address>;
export type PhoneBrowser = (address: string, closeButtonText: string) => unknown;

/**
 * Opens what lies outside the app: in a new window, on a phone in the app's own browser unless the caller names
 * another. Addresses come from services and operators, so only web pages open, and they get no hold of the app.
 *
 * Call it in the tap itself, with a request for an address that a service has yet to tell: browsers refuse windows
 * that come later. Nobody is asked when the browser refuses this one, too. The request is always the same function:
 * this is how a phone knows what it is opening already.
 */
@Injectable({ providedIn: 'root' })
export class OutsideAddressService {
  private readonly i18n = inject(I18nService);
  private readonly notificationService = inject(NotificationService);
  private readonly secondTap = inject(SecondTapService);
  private readonly opening = new Map<Address | AddressRequest, Promise<boolean>>();

  /** False when nothing has opened. The user knows it then. */
  async open(address: Address | AddressRequest, openOnPhone?: PhoneBrowser): Promise<boolean> {
    const hasOpened = await this.tryToOpen(address, openOnPhone);
    if (!hasOpened) this.notificationService.showToast('error', 'common.error');
    return hasOpened;
  }

  /** For callers who tell the user in their own words. */
  tryToOpen(address: Address | AddressRequest, openOnPhone: PhoneBrowser = openInWebView): Promise<boolean> {
    this.secondTap.ignore();
    // A browser's window is there at once. A phone shows nothing for a while, and people tap again.
    const opening = hasPhoneShell() && this.opening.get(address);
    if (opening) return opening;
    const hasOpened = this.openPage(address, openOnPhone).finally(() => this.opening.delete(address));
    this.opening.set(address, hasOpened);
    return hasOpened;
  }

  private async openPage(address: Address | AddressRequest, openOnPhone: PhoneBrowser): Promise<boolean> {
    const isRequest = typeof address === 'function';
    const needsWindow = isRequest && !hasPhoneShell();
    const waitingWindow = needsWindow ? this.openWaitingWindow() : null;
    if (needsWindow && !waitingWindow) return false;
    try {
      const page = checkAddress(isRequest ? await address() : address);
      const closeButtonText = this.i18n.translate('common.close');
      // Code that could not be fetched can't be had until the app starts anew, but every phone opens windows.
      if (hasPhoneShell())
        await Promise.resolve(openOnPhone(page, closeButtonText)).catch(() => openWindow(page));
      else if (waitingWindow) this.showFile(page, waitingWindow);
      else return !!openWindow(page);
      return true;
    } catch {
      waitingWindow?.close();
      return false;
    }
  }

  /** It would look broken if it stayed white while a slow service tells the address. */
  private openWaitingWindow(): Window | null {
    const opened = openWindow();
    if (opened) {
      const { body } = opened.document;
      body.textContent = this.i18n.translate('common.loading-content');
      // Phones lay such a page out as wide as a desktop's, so the letters grow with the window.
      body.style.cssText = 'margin-top: 40vh; font: 2vmax system-ui; text-align: center';
    }
    return opened;
  }

  /** Browsers that store a file instead of showing it leave the window as it is: then the link is what stays there. */
  private showFile(address: string, { document, location }: Window): void {
    const link = document.createElement('a');
    link.href = address;
    link.textContent = this.i18n.translate('common.download');
    document.body.replaceChildren(link);
    location.href = address;
  }
}

/** Throws when the address leads to no page that may open. */
function checkAddress(address: Address): string {
  const page = readWebAddress(address);
  // A compliance page's address is this setting and what the service adds: ".example.com" would lead elsewhere.
  const { visitComplianceUrl } = environment;
  const isCompliancePage = visitComplianceUrl && address?.startsWith(visitComplianceUrl);
  if (isCompliancePage && new URL(page).origin !== new URL(visitComplianceUrl).origin) {
    throw new Error('Not a page of the compliance site');
  }
  return page;
}
