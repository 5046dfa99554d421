// Measures how a page of the app opens on a slow phone and prints one JSON line:
//   npm run measure -- /login [--ready=SELECTOR] [--user=EMAIL] [--warm | --known] [--runs=5] [--shot=page.png]
//   npm run measure -- /feed --from=/home --ready=SELECTOR --user=EMAIL [--known] [--runs=5] [--shot=page.png]
//   npm run measure -- /long-lists --gallery
// Each figure is the median of the runs; times are in milliseconds.
//   bytes, script, style       what crosses the network until the page is quiet, and the share of the two kinds
//   firstPaint, largestPaint   as the browser reports them
//   ready                      when an element that matches --ready stood there; name one that index.html lacks
//   work                       how long the page was busy in all
//   blocked                    what tasks took beyond 50 ms each, from the first paint on
//   response                   the slowest answer to a key or a tap; 16 stands for anything shorter
//   layoutShift                how much moved that the user had not moved
// --from rests on another page, taps the way to this one in the menu and measures what follows the tap: bytes, script,
// ready, blocked, and
//   longestTask                for how long no other tap was answered; 0 stands for anything below 50
// --user signs a demo user in by password first, --warm measures the second visit, --known the second one when there
// has been a new version of the app in between, --shot keeps a picture of the first run.
import { setTimeout as sleep } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { startHost } from './host.mjs';
import { findChromium, installPackages } from './setup.mjs';

const PHONE = { viewport: { width: 360, height: 800 }, deviceScaleFactor: 2, isMobile: true, hasTouch: true };
const PROCESSOR_SLOWDOWN = 4;
// Lighthouse's "slow 4G" (150 ms, 1.6 Mbit/s down, 750 kbit/s up) with its factors for a throttled browser.
const SLOW_NETWORK = {
  offline: false,
  latency: 150 * 3.75,
  downloadThroughput: (1.6 * 1024 * 1024 * 0.9) / 8,
  uploadThroughput: (750 * 1024 * 0.9) / 8,
};
const REST_MS = 7000;
const DEMO_PASSWORD = 'alameda';
const FULL_NETWORK = { offline: false, latency: 0, downloadThroughput: -1, uploadThroughput: -1 };

const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    ready: { type: 'string' },
    from: { type: 'string' },
    user: { type: 'string' },
    warm: { type: 'boolean' },
    known: { type: 'boolean' },
    runs: { type: 'string', default: '5' },
    shot: { type: 'string' },
    gallery: { type: 'boolean' },
  },
});
const [path = '/'] = positionals;

installPackages();
const { chromium } = await import('@playwright/test');
const { origin, keyHash } = await startHost(options.gallery);
const browser = await chromium.launch({
  executablePath: findChromium(),
  // Trusts our certificate by its key: ignoring certificate errors would turn off the browser's cache.
  args: [`--ignore-certificate-errors-spki-list=${keyHash}`],
});
const runs = [];
while (runs.length < Number(options.runs)) runs.push(await measure(runs.length ? undefined : options.shot));
await browser.close();

const figures = Object.keys(runs[0]).map((name) => [name, median(runs.map((run) => run[name]))]);
console.log(JSON.stringify({ path, runs: runs.length, ...Object.fromEntries(figures) }));
process.exit();

async function measure(shot) {
  const context = await browser.newContext(PHONE);
  if (options.user) await signIn(context);
  if (options.warm || options.known) await visit(context);

  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Network.enable');
  await devTools.send('Network.emulateNetworkConditions', SLOW_NETWORK);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: PROCESSOR_SLOWDOWN });
  const figures = await (options.from ? followTap(page, devTools) : open(page, devTools));
  if (shot) await page.screenshot({ path: shot });
  if (!options.from) {
    await devTools.send('Network.emulateNetworkConditions', FULL_NETWORK);
    figures.response = await slowestResponse(page);
  }
  await context.close();
  return figures;
}

async function open(page, devTools) {
  const traffic = watchTraffic(devTools);
  await devTools.send('Performance.enable');
  await page.addInitScript(observe, options.ready);
  await page.goto(origin + path, { timeout: 120_000 });
  await traffic.quiet();
  const { bytes, script, style } = traffic;
  const { metrics } = await devTools.send('Performance.getMetrics');
  const work = metrics.find(({ name }) => name === 'TaskDuration').value * 1000;
  const { tasks, firstPaint, largestPaint, ready, layoutShift } = await page.evaluate(() => globalThis.seen);
  const blocked = sumBlocked(tasks, firstPaint);
  return { bytes, script, style, firstPaint, largestPaint, ready, work, blocked, layoutShift };
}

async function followTap(page, devTools) {
  await page.goto(origin + options.from, { timeout: 120_000 });
  await sleep(REST_MS);
  const link = await findInMenu(page);
  const traffic = watchTraffic(devTools);
  await page.evaluate(observe, options.ready);
  const isReady = page.waitForFunction(() => globalThis.seen.ready, null, { polling: 100, timeout: 60_000 });
  await sleep(500); // it works in the page, too
  await link.tap();
  await isReady;
  await traffic.quiet();
  const { bytes, script } = traffic;
  const { tapped, tasks, ready } = await page.evaluate(() => globalThis.seen);
  const durations = tasks.filter(({ start }) => start >= tapped).map(({ duration }) => duration);
  return {
    bytes,
    script,
    ready: ready - tapped,
    longestTask: Math.max(0, ...durations),
    blocked: sumBlocked(tasks, tapped),
  };
}

/** The link to the measured page, for which the menu may have to be unfolded. */
async function findInMenu(page) {
  const link = page.locator(`orvel-menu-mobile a[href="${path}"]`).first();
  if (await link.isVisible()) return link;
  await page.locator('orvel-menu-mobile nav > button').tap();
  const sections = page.locator('orvel-menu-more-content li:has(button)');
  await sections.first().waitFor();
  for (const section of await sections.all()) {
    if (await link.isVisible()) break;
    await section.locator('button').tap();
    await section.locator('ul').waitFor();
  }
  return link;
}

/** What tasks took beyond 50 ms each, from a moment on. */
function sumBlocked(tasks, moment) {
  return tasks
    .map(({ start, duration }) => Math.min(duration, start + duration - moment) - 50)
    .reduce((sum, excess) => sum + Math.max(0, excess), 0);
}

/** Signs in through the login page and leaves nothing of it in the cache. */
async function signIn(context) {
  const page = await context.newPage();
  await page.goto(`${origin}/login`);
  await page.locator('input[type=email]').fill(options.user);
  await page.locator('input[type=password]').fill(DEMO_PASSWORD);
  await page.locator('button[type=submit]').click();
  await page.waitForURL((url) => url.pathname !== '/login');
  await page.waitForLoadState('networkidle');
  await clearCache(context, page);
  await page.close();
}

async function clearCache(context, page) {
  await (await context.newCDPSession(page)).send('Network.clearBrowserCache');
}

/** Leaves behind what a visitor has who has been here before. */
async function visit(context) {
  const page = await context.newPage();
  await page.goto(origin + (options.from ?? path));
  await sleep(REST_MS);
  if (options.from) {
    await (await findInMenu(page)).tap();
    await sleep(REST_MS);
  }
  if (options.known) await clearCache(context, page);
  await page.close();
}

/** Counts the bytes that cross the network, compressed and with their headers. */
function watchTraffic(devTools) {
  const open = new Map();
  let lastActivity = Date.now();
  const traffic = {
    bytes: 0,
    script: 0,
    style: 0,
    /** Waits until nothing has moved for a while, but not for ever: some pages keep asking. */
    async quiet() {
      const limit = Date.now() + 30_000;
      while (Date.now() < limit && (open.size || Date.now() - lastActivity < 2500)) await sleep(100);
    },
  };
  const start = ({ requestId, type }) => {
    open.set(requestId, type);
    lastActivity = Date.now();
  };
  const end = ({ requestId, encodedDataLength = 0 }) => {
    const type = open.get(requestId);
    traffic.bytes += encodedDataLength;
    if (type === 'Script') traffic.script += encodedDataLength;
    if (type === 'Stylesheet') traffic.style += encodedDataLength;
    open.delete(requestId);
    lastActivity = Date.now();
  };
  devTools.on('Network.requestWillBeSent', start);
  devTools.on('Network.loadingFinished', end);
  devTools.on('Network.loadingFailed', end);
  return traffic;
}

/** Runs in the page, before its own scripts. */
function observe(readySelector) {
  const seen = {
    firstPaint: null,
    largestPaint: null,
    tapped: null,
    ready: null,
    layoutShift: 0,
    tasks: [],
    responses: [],
  };
  globalThis.seen = seen;
  const on = (type, note) =>
    new PerformanceObserver((list) => list.getEntries().forEach(note)).observe({
      type,
      buffered: true,
      durationThreshold: 16,
    });
  on('paint', ({ name, startTime }) => name === 'first-contentful-paint' && (seen.firstPaint = startTime));
  on('largest-contentful-paint', ({ startTime }) => (seen.largestPaint = startTime));
  on('layout-shift', ({ value, hadRecentInput }) => (seen.layoutShift += hadRecentInput ? 0 : value));
  on('longtask', ({ startTime, duration }) => seen.tasks.push({ start: startTime, duration }));
  on('event', ({ duration }) => seen.responses.push(duration));
  addEventListener('click', ({ timeStamp }) => (seen.tapped ??= timeStamp), { capture: true });
  if (!readySelector) return;
  new MutationObserver((_, observer) => {
    if (!document.querySelector(readySelector)) return;
    seen.ready = performance.now();
    observer.disconnect();
  }).observe(document, { childList: true, subtree: true, attributes: true });
}

/** Walks on with the Tab key, then taps and types into the first field, or taps the page. */
async function slowestResponse(page) {
  await page.evaluate(() => (globalThis.seen.responses = []));
  for (let presses = 0; presses < 5; presses++) await page.keyboard.press('Tab', { delay: 100 });
  const field = page.locator('input:not([type=radio], [type=checkbox]):visible, textarea:visible').first();
  if (await field.count()) {
    await field.tap();
    await page.keyboard.type('orange tea', { delay: 80 });
  } else {
    await page.touchscreen.tap(PHONE.viewport.width / 2, PHONE.viewport.height / 2);
  }
  await sleep(600);
  return page.evaluate(() => Math.max(16, ...globalThis.seen.responses));
}

function median(values) {
  const sorted = values.filter((value) => value !== null).sort((a, b) => a - b);
  const middle = sorted[sorted.length >> 1];
  return middle === undefined ? null : Number(middle.toFixed(middle < 1 ? 4 : 0));
}
