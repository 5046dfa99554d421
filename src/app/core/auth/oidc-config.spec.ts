import { TestBed } from '@angular/core/testing';
import { provideTexts } from '../testing';
import { oidcConfigFactory } from './oidc-config';

const listeners: Record<string, () => void> = vi.hoisted(() => ({}));
const openInWebView = vi.hoisted(() => vi.fn());
vi.mock('@capacitor/inappbrowser', () => ({
  DefaultWebViewOptions: {},
  InAppBrowser: {
    addListener: async (event: string, listener: () => void) => {
      listeners[event] = listener;
      return { remove: async () => undefined };
    },
    openInWebView,
  },
  ToolbarPosition: {},
}));

const open = (address: string) =>
  TestBed.runInInjectionContext(oidcConfigFactory).issuers[0].openUri?.(
    `https://sso.test/connect/${address}`,
  );

beforeEach(() => {
  vi.stubGlobal('Capacitor', { getPlatform: () => 'ios' });
  TestBed.configureTestingModule({ providers: [provideTexts()] });
});

it('tells whoever waits for a sign-in that a phone’s user has closed the provider’s page', async () => {
  open('authorize');
  await vi.waitFor(() => expect(openInWebView).toHaveBeenCalled());
  const goOn = vi.fn();
  addEventListener('pageshow', goOn, { once: true });
  listeners.browserClosed();
  expect(goOn).toHaveBeenCalledOnce();
});

it('has a new page for the next user of a phone that can’t open the page for a sign-out', async () => {
  const fetchPage = vi.spyOn(window, 'fetch').mockReturnValue(new Promise(() => undefined));
  openInWebView.mockRejectedValueOnce(new Error('No web view'));
  open('endsession');
  await vi.waitFor(() => expect(fetchPage).toHaveBeenCalledWith(location.href, expect.anything()));
});
