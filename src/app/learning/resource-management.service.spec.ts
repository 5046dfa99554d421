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
    await service.launchNoticeboard(HELP);
    await service.inAppBrowserOpen(HELP);
    await service.launchModule(HELP);
    expect(opened).toEqual([
      `${launched} ${HELP}`,
      `${launched} ${HELP}`,
      `${inApp} ${HELP}`,
      `${inApp} ${HELP}?access_code=`,
    ]);
  });

  it.each([
    { address: `${HELP}/7.pdf`, opened: `${HELP}/7.pdf?access_code=a%2Fb` },
    { address: `${HELP}?key=%2F+x#page=2`, opened: `${HELP}?key=%2F+x&access_code=a%2Fb#page=2` },
    { address: `${HELP}/#/course/7`, opened: `${HELP}/#/course/7?access_code=a%2Fb` },
  ])('opens the download $address with the access code', async ({ address, opened }) => {
    vi.spyOn(TestBed.inject(AuthService), 'getAccessCode').mockReturnValue('a%2Fb');
    const open = vi.spyOn(window, 'open').mockReturnValue({} as Window);
    await service.launchModuleDownload(address);
    expect(open).toHaveBeenCalledWith(opened, '_blank');
  });

  it.each([
    {
      launch: 'launchModule',
      ok: 'The module has been launched.',
      error: 'An error occurred launching the module.',
    },
    { launch: 'launchNoticeboard', ok: 'The item has been downloaded.', error: 'Download error' },
    {
      launch: 'launchModuleDownload',
      ok: 'The item has been downloaded.',
      error: 'An error occurred downloading the item.',
    },
    {
      launch: 'launchModuleCertificate',
      ok: 'The certificate has been downloaded.',
      error: 'An error occurred downloading the certificate.',
    },
  ] as const)('$launch tells how it went', async ({ launch, ok, error }) => {
    const open = vi.spyOn(window, 'open').mockReturnValue({} as Window);
    expect(await service[launch](HELP)).toBe(ok);
    for (const address of ['javascript:alert(1)', '']) {
      await expect(service[launch](address)).rejects.toThrow(error);
    }
    open.mockReturnValue(null);
    await expect(service[launch](HELP)).rejects.toThrow(error);
  });
});
