import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { ResourceManagementService } from './resource-management.service';

const { openInSystemBrowser, openInWebView } = vi.hoisted(() => ({
  openInSystemBrowser: vi.fn(),
  openInWebView: vi.fn(),
}));
vi.mock('@capacitor/inappbrowser', () => ({
  DefaultSystemBrowserOptions: {},
  DefaultWebViewOptions: {},
  InAppBrowser: { openInSystemBrowser, openInWebView },
  ToolbarPosition: {},
}));

const HELP = 'https://help.test/pavo';

describe('ResourceManagementService', () => {
  it.each([
    { platform: 'web', launched: 'window', inApp: 'window' },
    { platform: 'android', launched: 'window', inApp: 'web view' },
    { platform: 'ios', launched: 'system browser', inApp: 'web view' },
  ])('opens pages in a browser that suits the platform: $platform', async ({ platform, launched, inApp }) => {
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform);
    vi.spyOn(Capacitor, 'isNativePlatform').mockReturnValue(platform !== 'web');
    const opened: string[] = [];
    const noteAs = (place: string) => async (page: { url: string }) =>
      void opened.push(`${place} ${page.url}`);
    openInSystemBrowser.mockImplementation(noteAs('system browser'));
    openInWebView.mockImplementation(noteAs('web view'));
    vi.spyOn(window, 'open').mockImplementation((url, _target, features) => {
      opened.push(`window ${url}`);
      expect(features).toBe('noopener');
      return null;
    });

    const service = TestBed.inject(ResourceManagementService);
    await service.launchLink(HELP);
    await service.inAppBrowserOpen(HELP);
    expect(opened).toEqual([`${launched} ${HELP}`, `${inApp} ${HELP}`]);

    await service.launchLink('javascript:alert(1)');
    await service.inAppBrowserOpen('');
    expect(opened).toHaveLength(2);

    openInSystemBrowser.mockRejectedValue(new Error('no browser'));
    await expect(service.launchLink(HELP)).resolves.toBe('');
  });
});
