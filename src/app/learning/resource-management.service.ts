import { Injectable, inject } from '@angular/core';
import { AuthService, I18nService, OutsideAddressService, PlatformService, openWindow } from '@app/core';

/** The one that the device offers to all apps. */
async function openInSystemBrowser(url: string): Promise<void> {
  const { DefaultSystemBrowserOptions, InAppBrowser } = await import('@capacitor/inappbrowser');
  await InAppBrowser.openInSystemBrowser({ url, options: DefaultSystemBrowserOptions });
}

/** Opens learning content and other pages that lie outside the app. */
@Injectable({ providedIn: 'root' })
export class ResourceManagementService {
  private readonly authService = inject(AuthService);
  private readonly i18n = inject(I18nService);
  private readonly outsideAddressService = inject(OutsideAddressService);
  private readonly platformService = inject(PlatformService);

  /** Yields the message for the user: none. */
  async launchLink(address: string | Promise<string>): Promise<string> {
    await this.outsideAddressService.open(address, this.openByPlatform);
    return '';
  }

  async inAppBrowserOpen(address: string): Promise<void> {
    await this.outsideAddressService.open(address);
  }

  /** Yields the message for the user, or fails with it. */
  launchModuleDownload(address: string): Promise<string> {
    return this.launchWithAccessCode(address, 'module-download.ok', 'common.download-error');
  }

  /** Yields the message for the user, or fails with it. */
  launchModuleCertificate(address: string): Promise<string> {
    return this.launchWithAccessCode(address, 'module-certificate.ok', 'module-certificate.error');
  }

  private async launchWithAccessCode(address: string, successKey: string, errorKey: string): Promise<string> {
    const hasOpened = await this.openWithAccessCode(address).catch(() => false);
    if (!hasOpened) throw new Error(this.i18n.translate(errorKey));
    return this.i18n.translate(successKey);
  }

  private async openWithAccessCode(address: string): Promise<boolean> {
    const url = new URL(address);
    const accessCode = encodeURIComponent(this.authService.getAccessCode());
    // Changes nothing of what is there: an address may be signed.
    url.search += `${url.search ? '&' : '?'}access_code=${accessCode}`;
    return this.outsideAddressService.tryToOpen(url.href, this.openByPlatform);
  }

  private readonly openByPlatform = async (address: string): Promise<unknown> =>
    (await this.platformService.platformIs('ios')) ? openInSystemBrowser(address) : openWindow(address);
}
