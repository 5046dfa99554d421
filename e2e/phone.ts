import type { Page } from '@playwright/test';

type Answers = Record<string, unknown>;

/** The phone's half of what the app calls: what each method answers. */
const PLUGINS = {
  OneSignalCapacitor: {
    setLogLevel: {},
    setAlertLevel: {},
    initialize: {},
    setLocationShared: {},
    login: {},
    requestPermission: { permission: true },
    optInPushSubscription: {},
    optOutPushSubscription: {},
  },
  InAppBrowser: { openInWebView: {}, close: {} },
  Filesystem: { writeFile: { uri: 'file:///library/saved' } },
  FileOpener: { open: {} },
  BarcodeScanner: {
    requestPermissions: { camera: 'granted' },
    startScan: {},
    stopScan: {},
    removeAllListeners: {},
  },
  Device: { getInfo: { model: 'Pixel 9', platform: 'android', androidSDKVersion: 36 } },
};

/** Has the page believe that it runs inside the phone's shell. */
export async function pretendPhone(page: Page) {
  await page.addInitScript((plugins: Record<string, Answers>) => {
    const listeners: Record<string, (event: object) => void> = {};
    const phoneCalls: object[] = [];
    const headers = Object.entries(plugins).map(([name, answers]) => ({
      name,
      methods: [
        { name: 'addListener', rtype: 'callback' },
        ...Object.keys(answers).map((method) => ({ name: method, rtype: 'promise' })),
      ],
    }));
    Object.assign(globalThis, {
      CapacitorCustomPlatform: { name: 'android' },
      Capacitor: {
        PluginHeaders: headers,
        nativePromise: async (plugin: string, method: string, options?: { url: string }) => {
          phoneCalls.push({ method, ...options });
          // A phone shows the page over the app. Here it takes the app's place.
          if (method === 'openInWebView') location.href = options!.url;
          return plugins[plugin]?.[method];
        },
        nativeCallback: async (
          _plugin: string,
          _method: string,
          { eventName }: { eventName: string },
          listener: (event: object) => void,
        ) => (listeners[eventName] = listener),
      },
      phoneListeners: listeners,
      phoneCalls,
    });
  }, PLUGINS);
}

/** Has something happen in the phone's half. Waits until the app listens to it. */
export async function tellApp(page: Page, eventName: string, event: object) {
  await page.waitForFunction(
    ([name, detail]) => {
      const { phoneListeners } = globalThis as { phoneListeners?: Record<string, (event: object) => void> };
      const listener = phoneListeners?.[name];
      listener?.(detail);
      return !!listener;
    },
    [eventName, event] as const,
  );
}

/** What the app has asked of the phone, oldest first. */
export const phoneCalls = (page: Page) =>
  page.evaluate(() => (globalThis as unknown as { phoneCalls: object[] }).phoneCalls);
