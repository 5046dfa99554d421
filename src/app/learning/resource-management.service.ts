import { DOCUMENT, Injectable, inject } from '@angular/core';
import {
  AuthService,
  I18nService,
  OutsideAddressService,
  PhoneBrowser,
  PlatformService,
  openInWebView,
} from '@app/core';
import { openWindow } from '@shared/open-window';
import { Subject, filter, fromEvent, switchMap } from 'rxjs';

/** The one that the device offers to all apps. */
async function openInSystemBrowser(url: string): Promise<void> {
  const { DefaultSystemBrowserOptions, InAppBrowser } = await import('@capacitor/inappbrowser');
  await InAppBrowser.openInSystemBrowser({ url, options: DefaultSystemBrowserOptions });
}

/** Opens learning content and other pages that lie outside the app. */
@Injectable({ providedIn: 'root' })
export class ResourceManagementService {
  private readonly authService = inject(AuthService);
  private readonly document = inject(DOCUMENT);
  private readonly i18n = inject(I18nService);
  private readonly outsideAddressService = inject(OutsideAddressService);
  private readonly platformService = inject(PlatformService);

  private readonly moduleLaunches = new Subject<void>();
  /** Each time that the user comes back after launching a module from the screen that listens, perhaps through with it. */
  readonly moduleReturns$ = this.moduleLaunches.pipe(
    switchMap(() => fromEvent(this.document, 'visibilitychange')),
    filter(() => !this.document.hidden),
  );

  /** Yields the message for the user: none. */
  async launchLink(address: string | (() => Promise<string>)): Promise<string> {
    await this.outsideAddressService.open(address, this.openByPlatform);
    return '';
  }

  async inAppBrowserOpen(address: string): Promise<void> {
    await this.outsideAddressService.open(address);
  }

  // The others yield the message for the user, or fail with it.

  /** On a phone the module opens over the app. */
  launchModule(address: string): Promise<string> {
    this.moduleLaunches.next();
    const hasOpened = this.openWithAccessCode(address, openInWebView);
    return this.tellWhether(hasOpened, 'module.launch-ok', 'module.launch-error');
  }

  launchNoticeboard(address: string | (() => Promise<string>)): Promise<string> {
    const hasOpened = this.outsideAddressService.tryToOpen(address, this.openByPlatform);
    return this.tellWhether(hasOpened, 'module-download.ok', 'common.download-error');
  }

  launchModuleDownload(address: string): Promise<string> {
    const hasOpened = this.openWithAccessCode(address, this.openByPlatform);
    return this.tellWhether(hasOpened, 'module-download.ok', 'moduleDownload.error');
  }

  launchModuleCertificate(address: string): Promise<string> {
    const hasOpened = this.openWithAccessCode(address, this.openByPlatform);
    return this.tellWhether(hasOpened, 'module-certificate.ok', 'module-certificate.error');
  }

  private async tellWhether(hasOpened: Promise<boolean>, okKey: string, errorKey: string): Promise<string> {
    if (!(await hasOpened)) throw new Error(this.i18n.translate(errorKey));
    return this.i18n.translate(okKey);
  }

  /** As it is, at the end: players find their own way behind "#/". Another "#" only names a place on the page. */
  private openWithAccessCode(address: string, openOnPhone: PhoneBrowser): Promise<boolean> {
    const [, page, place = ''] = /^(.*?)(#(?!!?\/)[^#]*)?$/s.exec(address)!;
    const code = `${page.includes('?') ? '&' : '?'}access_code=${this.authService.getAccessCode()}`;
    return this.outsideAddressService.tryToOpen(page + code + place, openOnPhone);
  }

  private readonly openByPlatform = async (address: string): Promise<unknown> =>
    (await this.platformService.platformIs('ios')) ? openInSystemBrowser(address) : openWindow(address);
}
