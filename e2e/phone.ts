import type { BrowserContext, Page } from '@playwright/test';
import { test as base } from './platform.ts';

export { expect } from './platform.ts';

type System = 'ios' | 'android';
type Options = Record<string, unknown>;
type Methods = Record<string, (options: Options) => unknown>;

/** For tests of what must work on both. */
export const PHONES: { name: string; system: System }[] = [
  { name: 'an iPhone', system: 'ios' },
  { name: 'Android', system: 'android' },
];

/** Indoors it takes a phone this long to find out where it is. */
const PLACE_MS = 60_000;

/** An iPhone's browser comes up from below, and can't be closed before it is there. */
const RISE_MS = 500;

interface PageOfShell {
  /** Yields whether anybody has listened. */
  phoneTells: (eventName: string, event: object) => boolean;
}

/** The phone's half of what the app calls. It answers, refuses and ends the app as the sources of the plugins do. */
export class Phone {
  /** What the app has asked of the phone, oldest first. */
  readonly calls: ({ method: string } & Options)[] = [];
  /** Whether notifications reach this phone. They do until somebody switches them off, also while no app runs. */
  getsNotifications = false;
  /** What stands over the app in its own browser. */
  openedPage?: Page;
  private canClosePage = false;
  private hasPushService = false;
  private readonly knownPages = new WeakSet<Page>();
  private readonly preferences = new Map<string, string>();

  /** `browser` is the one that opens over the app. It shares nothing with the app, but has the same cookies each time. */
  constructor(
    private readonly app: Page,
    readonly browser: BrowserContext,
    private readonly system: System,
  ) {}

  private readonly plugins: Record<string, Methods> = {
    BarcodeScanner: {
      checkPermissions: () => ({ camera: 'granted' }),
      requestPermissions: () => ({ camera: 'granted' }),
      startScan: () => undefined,
      stopScan: () => undefined,
    },
    Device: {
      getInfo: () =>
        this.system === 'ios'
          ? { model: 'iPhone17,1', platform: 'ios', iOSVersion: 180100 }
          : { model: 'Pixel 9', platform: 'android', androidSDKVersion: 36 },
    },
    FileOpener: { open: () => undefined },
    Filesystem: { writeFile: () => ({ uri: 'file:///library/saved' }) },
    Geolocation: {
      checkPermissions: () => ({ location: 'granted', coarseLocation: 'granted' }),
      getCurrentPosition: ({ timeout = 10_000 }) => {
        if (Number(timeout) < PLACE_MS) throw new Error('Could not obtain location in time.');
        return { timestamp: Date.now(), coords: { latitude: 41.39, longitude: 2.17 } };
      },
    },
    InAppBrowser: {
      openInWebView: ({ url }) => this.openPage(String(url)),
      close: () => {
        if (!this.canClosePage) throw new Error('There is no browser view to close.');
        this.closePage();
      },
    },
    OneSignalCapacitor: {
      setLogLevel: () => undefined,
      setAlertLevel: () => undefined,
      initialize: () => void (this.hasPushService = true),
      setLocationShared: () => this.callPushService(),
      login: () => this.callPushService(),
      requestPermission: async () => ({ permission: await this.callPushService() }),
      optInPushSubscription: () => this.switchPush(true),
      optOutPushSubscription: () => this.switchPush(false),
    },
    Preferences: {
      get: ({ key }) => ({ value: this.preferences.get(String(key)) ?? null }),
      set: ({ key, value }) => void this.preferences.set(String(key), String(value)),
      remove: ({ key }) => void this.preferences.delete(String(key)),
      keys: () => ({ keys: [...this.preferences.keys()] }),
      clear: () => this.preferences.clear(),
      removeOld: () => undefined,
    },
    ScreenOrientation: { lock: () => undefined },
  };

  /** Has the app believe that it runs inside the phone's shell. */
  async start(): Promise<void> {
    const { app, plugins, system } = this;
    await app.exposeFunction('callPhone', (plugin: string, method: string, options: Options) => {
      this.calls.push({ method, ...options });
      return plugins[plugin][method](options ?? {});
    });
    const methods = Object.entries(plugins).map(([name, answers]) => ({ name, names: Object.keys(answers) }));
    await app.addInitScript(pretendShell, { methods, system });
    await this.browser.exposeBinding('pageFinished', ({ page }, address: string) =>
      this.tellOfPage(page, address),
    );
    await this.browser.addInitScript(() => {
      const { pageFinished } = globalThis as unknown as { pageFinished: (address: string) => void };
      if (parent === self) addEventListener('load', () => setTimeout(() => pageFinished(location.href)));
    });
  }

  /** Ends the app as phones do that need its memory. It starts again with the next address that the page opens. */
  async endApp(): Promise<void> {
    await this.app.evaluate(() => sessionStorage.clear());
    await this.app.goto('about:blank');
    this.hasPushService = false;
  }

  /** Has something happen in the phone's half. Waits until the app listens to it. */
  async tell(eventName: string, event: object): Promise<void> {
    await this.app.waitForFunction(
      ([name, detail]) => (globalThis as unknown as PageOfShell).phoneTells(name, detail),
      [eventName, event] as const,
    );
  }

  /** Before the service is there, an iPhone does nothing, and an error that nobody can catch ends the Android app. */
  private async callPushService(): Promise<boolean> {
    if (!this.hasPushService && this.system === 'android') await this.app.close();
    return this.hasPushService;
  }

  private async switchPush(isOn: boolean): Promise<void> {
    if (await this.callPushService()) this.getsNotifications = isOn;
  }

  /** By the button or gesture that Android has for all apps. */
  async goBack(): Promise<void> {
    await this.app.goBack();
  }

  /** Also by its own button. */
  closePage(): void {
    // Chromium may take its time while the page is still loading.
    this.openedPage?.close().catch(() => undefined);
    this.openedPage = undefined;
    this.canClosePage = false;
    this.tellAtOnce('browserClosed');
  }

  private async openPage(address: string): Promise<void> {
    if (this.openedPage) this.closePage();
    const page = await this.browser.newPage();
    this.openedPage = page;
    // The Android browser opens itself what a page redirects to. A first page that has been left so counts as loaded.
    page.on('request', (request) => {
      const isRedirect = request.isNavigationRequest() && request.redirectedFrom();
      if (this.system === 'android' && isRedirect && !this.knownPages.has(page)) this.tellOfPage(page);
    });
    page.goto(address).catch(() => undefined); // closed meanwhile
    if (this.system === 'ios') await new Promise((resolve) => setTimeout(resolve, RISE_MS));
    this.canClosePage = page === this.openedPage;
  }

  /** The address of the first page that has loaded is not told. */
  private tellOfPage(page: Page, url?: string): void {
    if (page !== this.openedPage) return;
    if (this.knownPages.has(page)) return this.tellAtOnce('browserPageNavigationCompleted', { url });
    this.knownPages.add(page);
    this.tellAtOnce('browserPageLoaded');
  }

  /** Lost where nobody listens. */
  private tellAtOnce(eventName: string, event: object = {}): void {
    const tell = ([name, detail]: readonly [string, object]) =>
      (globalThis as unknown as PageOfShell).phoneTells(name, detail);
    this.app.evaluate(tell, [eventName, event] as const).catch(() => undefined);
  }
}

/** Runs in the app's page. */
function pretendShell(phone: { methods: { name: string; names: string[] }[]; system: System }) {
  interface Listener {
    plugin: string;
    eventName: string;
    callback: (event: object) => void;
  }
  const { callPhone } = globalThis as unknown as { callPhone: (...call: unknown[]) => Promise<unknown> };
  const listeners = new Map<string, Listener>();
  const bridge =
    phone.system === 'ios' ? { webkit: { messageHandlers: { bridge: {} } } } : { androidBridge: {} };
  Object.assign(globalThis, bridge, {
    Capacitor: {
      getPlatform: () => phone.system,
      PluginHeaders: phone.methods.map(({ name, names }) => ({
        name,
        methods: [
          { name: 'addListener', rtype: 'callback' },
          { name: 'removeListener' },
          ...['removeAllListeners', ...names].map((method) => ({ name: method, rtype: 'promise' })),
        ],
      })),
      nativePromise: (plugin: string, method: string, options?: Options) => {
        if (method !== 'removeAllListeners') return callPhone(plugin, method, options);
        for (const [id, listener] of listeners) if (listener.plugin === plugin) listeners.delete(id);
        return Promise.resolve();
      },
      nativeCallback: (
        plugin: string,
        method: string,
        { eventName, callbackId }: { eventName: string; callbackId?: string },
        callback: Listener['callback'],
      ) => {
        listeners.delete(callbackId!);
        if (method === 'removeListener') return null;
        const id = String(Math.random());
        listeners.set(id, { plugin, eventName, callback });
        return id;
      },
    },
    phoneTells: (eventName: string, event: object) => {
      const addressed = [...listeners.values()].filter((listener) => listener.eventName === eventName);
      for (const { callback } of addressed) callback(event);
      return addressed.length > 0;
    },
  });

  // The shell has one window. On Android what wants another takes the app's place, on iPhones nothing opens.
  addEventListener('click', (event) => {
    const link = event.composedPath().find((node) => node instanceof HTMLAnchorElement);
    if (event.defaultPrevented || link?.target !== '_blank' || !link.href) return;
    event.preventDefault();
    const isOurs = new URL(link.href).origin === location.origin;
    if (isOurs && phone.system === 'android') location.href = link.href;
  });
}

export const test = base.extend<{ system: System; phone: Phone }>({
  system: ['android', { option: true }],
  phone: async ({ browser, context, page, system }, use) => {
    // It has the services of this test, too, and nothing of the outside world.
    const storageState = { cookies: await context.cookies(), origins: [] };
    const inAppBrowser = await browser.newContext({ storageState });
    await inAppBrowser.route(
      (url) => url.hostname !== 'localhost',
      (route) => route.abort(),
    );
    const phone = new Phone(page, inAppBrowser, system);
    await phone.start();
    await use(phone);
    await inAppBrowser.close();
  },
});
