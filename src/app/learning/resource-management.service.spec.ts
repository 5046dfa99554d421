import { TestBed } from '@angular/core/testing';
import { Capacitor } from '@capacitor/core';
import { AuthService } from '@app/core';
import { provideTexts } from '@app/core/testing';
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
  let service: ResourceManagementService;
  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [provideTexts()] });
    service = TestBed.inject(ResourceManagementService);
  });

  it.each([
    { platform: 'web', launched: 'window', inApp: 'window' },
    { platform: 'android', launched: 'window', inApp: 'web view' },
    { platform: 'ios', launched: 'system browser', inApp: 'web view' },
  ])('opens pages in a browser that suits the platform: $platform', async ({ platform, launched, inApp }) => {
    vi.spyOn(Capacitor, 'getPlatform').mockReturnValue(platform);
    const opened: string[] = [];
    const noteAs = (place: string) => async (page: { url: string }) =>
      void opened.push(`${place} ${page.url}`);
    openInSystemBrowser.mockImplementation(noteAs('system browser'));
    openInWebView.mockImplementation(noteAs('web view'));
    vi.spyOn(window, 'open').mockImplementation((url) => {
      opened.push(`window ${url}`);
      return {} as Window;
    });

    await service.launchLink(HELP);
    await service.inAppBrowserOpen(HELP);
    expect(opened).toEqual([`${launched} ${HELP}`, `${inApp} ${HELP}`]);
  });

  it.each([
    { address: `${HELP}/7.pdf`, opened: `${HELP}/7.pdf?access_code=a%26b` },
    { address: `${HELP}?key=%2F+x#page=2`, opened: `${HELP}?key=%2F+x&access_code=a%26b#page=2` },
  ])('opens the download $address with the access code', async ({ address, opened }) => {
    vi.spyOn(TestBed.inject(AuthService), 'getAccessCode').mockReturnValue('a&b');
    const open = vi.spyOn(window, 'open').mockReturnValue({} as Window);
    expect(await service.launchModuleDownload(address)).toBe('The item has been downloaded.');
    expect(open).toHaveBeenCalledWith(opened, '_blank');
  });

  it.each([HELP, 'javascript:alert(1)', ''])(
    'fails with a message when "%s" does not open',
    async (address) => {
      vi.spyOn(window, 'open').mockReturnValue(null);
      await expect(service.launchModuleDownload(address)).rejects.toThrow('Download error');
      await expect(service.launchModuleCertificate(address)).rejects.toThrow('An error occurred downloading');
    },
  );
});
