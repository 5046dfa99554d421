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

it('tells whoever waits for a sign-in that a phone’s user has closed the provider’s page', async () => {
  vi.stubGlobal('Capacitor', { getPlatform: () => 'ios' });
  oidcConfigFactory().issuers[0].openUri?.('https://sso.test/connect/authorize');
  await vi.waitFor(() => expect(openInWebView).toHaveBeenCalled());
  const goOn = vi.fn();
  addEventListener('pageshow', goOn, { once: true });
  listeners.browserClosed();
  expect(goOn).toHaveBeenCalledOnce();
});
