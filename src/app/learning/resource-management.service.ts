import { Injectable, inject } from '@angular/core';
import { Capacitor } from '@capacitor/core';
import { PlatformService, openInWebView } from '@app/core';

const isWebAddress = (address: string) => /^https?:\/\//i.test(address);
const openWindow = (address: string) => void window.open(address, '_blank', 'noopener');

/** The one that the device offers to all apps. */
async function openInSystemBrowser(url: string): Promise<void> {
  const { DefaultSystemBrowserOptions, InAppBrowser } = await import('@capacitor/inappbrowser');
  await InAppBrowser.openInSystemBrowser({ url, options: DefaultSystemBrowserOptions });
}

/** Opens what lies outside the app's pages. Addresses come from services and operators: only web pages open. */
@Injectable({ providedIn: 'root' })
export class ResourceManagementService {
  private readonly platformService = inject(PlatformService);

  /** Keeps a failure to itself. The text is the message for the user: none. */
  async launchLink(address: string): Promise<string> {
    const open = (await this.platformService.platformIs('ios')) ? openInSystemBrowser : openWindow;
    if (isWebAddress(address)) await open(address)?.catch(() => undefined);
    return '';
  }

  async inAppBrowserOpen(address: string): Promise<void> {
    const open = Capacitor.isNativePlatform() ? openInWebView : openWindow;
    if (isWebAddress(address)) await open(address);
  }
}
