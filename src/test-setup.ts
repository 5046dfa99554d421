// Only tests that fail wait for so long, and a busy machine may need it.
vi.setConfig({ testTimeout: 30_000 });
const { waitFor, waitUntil } = vi;
vi.waitFor = (callback, options = { timeout: 20_000 }) => waitFor(callback, options);
vi.waitUntil = (callback, options = { timeout: 20_000 }) => waitUntil(callback, options);

// Test files share a page and its modules (Angular's builder runs them without isolation), so leave no traces.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
  vi.unstubAllEnvs();
  localStorage.clear();
  sessionStorage.clear();
});

// What waits until the page has been painted finds it still there.
afterAll(() => new Promise<void>((resolve) => requestAnimationFrame(() => setTimeout(resolve))));

// Whatever leaves with an animation would stay, as none ends here, and the next file would press its buttons.
beforeEach(() => document.body.replaceChildren());

// The test page lays nothing out and so can't scroll.
Element.prototype.scrollIntoView ??= () => undefined;
globalThis.ResizeObserver ??= class {
  observe = () => undefined;
  unobserve = () => undefined;
  disconnect = () => undefined;
};
/** Everything is in view. */
globalThis.IntersectionObserver ??= class {
  constructor(private readonly report: IntersectionObserverCallback) {}
  observe = (target: Element) =>
    this.report([{ isIntersecting: true, target } as unknown as IntersectionObserverEntry], this as never);
  unobserve = () => undefined;
  disconnect = () => undefined;
} as never;
globalThis.matchMedia ??= () => {
  const nothing = () => undefined; // the CDK listens in the old way
  const query = { matches: false, addListener: nothing, removeListener: nothing };
  return Object.assign(new EventTarget(), query) as unknown as MediaQueryList;
};
