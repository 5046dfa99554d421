import { copyFileSync, mkdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { type Server, createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { join } from 'node:path';
import { type Page, type Request, test as quietTest } from '@playwright/test';
import { siteHandler } from '../platform/site.ts';
import { SITE_ORIGIN } from './origins.mjs';
import { expect, test } from './platform.ts';
import { MARCO, expectSignedIn, signIn, signInAtProvider, submitPassword } from './sign-in.ts';

test('starts without an error', async ({ page }) => {
  const errors: string[] = [];
  page.on('console', (message) => message.type() === 'error' && errors.push(message.text()));
  await page.goto('/');
  await expect(page).toHaveTitle('Orvel Pavo');
  expect(errors).toEqual([]);
});

test.describe('in Norwegian', () => {
  test.use({ locale: 'nb-NO' });

  test('has its texts and its dates under way before the app is there', async ({ page }) => {
    const asked = Promise.all(['i18n/no-*.json', 'no-*.js'].map((file) => page.waitForRequest(`**/${file}`)));
    await page.route('**/main-*.js', async (route) => {
      await asked;
      await route.continue();
    });
    await page.goto('/login');
    await expect(page.getByRole('button', { name: 'Logg inn', exact: true })).toBeVisible();
  });
});

test('has the code of an item under way before the app is there, below whichever list', async ({ page }) => {
  await signIn(page, MARCO);
  const scripts = ['learning.routes', 'learning-details.component'];
  const asked = Promise.all(scripts.map((name) => page.waitForRequest(`**/${name}-*.js`)));
  await page.route('**/main-*.js', async (route) => {
    await asked;
    await route.continue();
  });
  await page.goto('/learning/required/explore/508/Plating');
  await expect(page.getByRole('heading', { name: 'Plating for large parties' }).first()).toBeVisible();
});

test('opens the start page for an address that no page has', async ({ page }) => {
  await page.goto('/no-such-page');
  await expect(page).toHaveURL('/login?returnUrl=%2Fhome');
});

test('fetches the home page only for who is signed in, and the login page only for others', async ({
  page,
  platform,
}) => {
  const scripts: string[] = [];
  page.on('requestfinished', (request) => {
    const isScript = request.resourceType() === 'script'; // all else is for later, as the login page's for a sign-out
    if (isScript && /-[\w-]{8}\.js$/.test(request.url())) scripts.push(request.url());
  });
  const has = async (component: string) => {
    const contents = await Promise.all(scripts.map(async (address) => (await fetch(address)).text()));
    return contents.some((content) => content.includes(component));
  };
  await page.goto('/', { waitUntil: 'networkidle' });
  expect(await has('orvel-home')).toBe(false);
  await submitPassword(page, MARCO);
  await expect.poll(() => has('orvel-home')).toBe(true);
  // Once the home page has rested, the login page follows, for a sign-out without a connection.
  await platform.hold('/services/learning/v4/lxp/required');
  scripts.length = 0;
  await page.goto('/');
  await expect.poll(() => has('orvel-home')).toBe(true);
  expect(await has('orvel-auth-password-login')).toBe(false);
});

test('asks for what the page began with the last time before the app is there', async ({
  page,
  platform,
}) => {
  const rooms = '/services/engagement/v1/eng/rooms';
  await signIn(page, MARCO, '/feed');
  const memory = () => page.evaluate(() => localStorage.getItem('CapacitorStorage.operator.first-requests'));
  await expect.poll(memory).toContain('"/feed"');

  const asked = page.waitForRequest(`**${rooms}`);
  await page.route('**/main-*.js', async (route) => {
    await asked;
    await route.continue();
  });
  const earlierCalls = await platform.calls(rooms);
  await page.reload();
  await expect(page.locator('orvel-engagement-post').first()).toBeVisible();
  expect(await platform.calls(rooms)).toHaveLength(earlierCalls.length + 1);
});

test.describe('at the first visit, too, a page has what it begins with asked for before its code is there', () => {
  const PAGES = ['/schedule', '/learning/required', '/time-and-attendance', '/shifts-and-absences', '/feed'];

  const recall = (page: Page) =>
    page.evaluate(() => {
      const memory = JSON.parse(localStorage.getItem('CapacitorStorage.operator.first-requests') ?? '{}');
      return (memory.taps ?? {}) as Record<string, Record<string, string>>;
    });

  /** Fails when the page has no use for what was asked for, or asks for it once more. */
  async function open(page: Page, path: string, way: () => Promise<unknown>) {
    const foreseen = Object.values((await recall(page))[path]).map((text) => JSON.parse(text).url as string);
    const sent: string[] = [];
    const watch = (request: Request) => void (foreseen.includes(request.url()) && sent.push(request.url()));
    page.on('request', watch);
    const areSent = Promise.all(
      foreseen.map((url) => page.waitForRequest((request) => request.url() === url)),
    );
    await page.route(/\/(?!scripts|page-renewal)[^/]*-[\w-]{8}\.js$/, async (route) => {
      await areSent;
      await route.continue();
    });
    await way();
    await areSent;
    const countAnswers = () => page.evaluate('firstRequests.answers.size');
    await expect.poll(countAnswers, `answers that ${path} has no use for`).toBe(0);
    expect(sent.sort(), `what ${path} has asked for`).toEqual(foreseen.sort());
    page.off('request', watch);
    await page.unrouteAll();
  }

  test.beforeEach(async ({ page }) => {
    await signIn(page);
    await expect.poll(async () => Object.keys(await recall(page))).toEqual(PAGES);
  });

  test('at its own address', async ({ page }) => {
    for (const path of PAGES) await open(page, path, () => page.goto(path));
  });

  test('after a tap in the menu', async ({ page }) => {
    const menu = page.locator('orvel-menu-desktop');
    for (const path of PAGES)
      await open(page, path, async () => {
        if (path === '/learning/required') await menu.getByRole('button', { name: 'Learning' }).click();
        await menu.locator(`a[href="${path}"]`).click();
      });
  });
});

/** What the page fetches from now on, and how much that is on its way. */
function watchScripts(page: Page, folder = '/') {
  const scripts = new Set<string>();
  page.on('request', (request) => {
    const { origin, pathname } = new URL(request.url());
    if (request.resourceType() === 'script' && origin === SITE_ORIGIN && pathname.startsWith(folder))
      scripts.add(pathname);
  });
  return () => [...scripts].reduce((sum, path) => sum + statSync(join('dist/app', `${path}.br`)).size, 0);
}

test.describe('on a phone', () => {
  test.use({ viewport: { width: 360, height: 800 } });

  test('the home page brings no more code than can be waited for', async ({ page }) => {
    await signIn(page);
    const size = watchScripts(page);
    await page.goto('/home');
    for (const part of ['orvel-tile-wrapper', 'orvel-pinned-post', 'orvel-menu-mobile', 'orvel-panels'])
      await expect(page.locator(part).first()).toBeAttached();
    expect(size()).toBeLessThan(240_000); // as docs/quick.md promises
  });
});

test('starts the assistant for a user of single sign-on, however late its script arrives', async ({
  page,
}) => {
  await signInAtProvider(page);
  await page.route('**/assistant/main.js', async (route) => {
    await expectSignedIn(page);
    await route.continue();
  });
  await page.reload();
  await expect(page.locator('qzv-ai-full-assistant:defined')).toBeAttached();
});

test('the assistant comes in three steps, none of them large', async ({ page }) => {
  const size = watchScripts(page, '/assistant/');
  await page.goto('/login', { waitUntil: 'networkidle' });
  expect(size()).toBeLessThan(1000);
  await signInAtProvider(page);
  const launcher = page.getByRole('button', { name: 'Oskel Assistant' });
  await expect(launcher).toBeVisible();
  expect(size()).toBeLessThan(90_000);
  await launcher.press('Enter');
  await expect(page.getByRole('textbox', { name: 'Type a message' })).toBeVisible();
  await page.waitForLoadState('networkidle');
  expect(size()).toBeLessThan(150_000);
});

// The other tests watch requests, which turns the browser's cache off.
quietTest('opened again, it asks only whether there is a new version', async ({ context }) => {
  for (const visit of ['first', 'second']) {
    const page = await context.newPage();
    await page.goto('/login', { waitUntil: 'networkidle' });
    const fetched = await page.evaluate(() =>
      performance
        .getEntriesByType('resource')
        .filter((entry) => (entry as PerformanceResourceTiming).transferSize > 0)
        .map(({ name }) => new URL(name).pathname)
        .filter((path) => !path.startsWith('/services/')),
    );
    if (visit === 'first') expect(fetched.length).toBeGreaterThan(5);
    else expect(fetched).toEqual(['/assistant/main.js', '/login']);
  }
});

quietTest('has the code of the next pages when home has rested', async ({ page }) => {
  const running = new Set<Request>();
  page.on('request', (request) => running.add(request));
  page.on('requestfinished', (request) => running.delete(request));
  page.on('requestfailed', (request) => running.delete(request));
  await page.setViewportSize({ width: 360, height: 800 });
  const scripts = [/feed\.component/, /chats\.component/].map((name) => page.waitForRequest(name));
  await signIn(page);
  await Promise.all(scripts);
  await expect.poll(() => running.size).toBe(0);

  await page.evaluate(() => performance.clearResourceTimings());
  await page.getByRole('link', { name: 'Feed', exact: true }).click();
  await expect(page.locator('orvel-engagement-post').first()).toBeVisible();
  const fetched = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .filter((entry) => (entry as PerformanceResourceTiming).transferSize > 0)
      .map(({ name }) => name)
      .filter((name) => name.endsWith('.js')),
  );
  expect(fetched).toEqual([]);
});

quietTest.describe('a page that the browser has kept', () => {
  let server: Server;
  let deploy: (version: string) => void;
  let open: () => Promise<Page>;

  quietTest.beforeEach(async ({ context }) => {
    const folder = quietTest.info().outputPath('site');
    mkdirSync(folder);
    copyFileSync('src/page-renewal.js', join(folder, 'page-renewal.js'));
    deploy = (version) => {
      const scripts = `<script src="page-renewal.js" defer></script><script src="main-${version}.js" type="module"></script>`;
      writeFileSync(join(folder, 'index.html'), `<div class="page-loader"><form></form></div>${scripts}`);
      writeFileSync(join(folder, `main-${version}.js`), `document.title = '${version}'`);
    };
    server = createServer(siteHandler(folder)).listen(0);
    open = async () => {
      const page = await context.newPage();
      await page.goto(`http://localhost:${(server.address() as AddressInfo).port}`, {
        waitUntil: 'networkidle',
      });
      return page;
    };
    deploy('old');
    await open();
    deploy('new');
  });
  quietTest.afterEach(() => server.close());

  quietTest('is the new one from the next time on', async () => {
    await expect(await open()).toHaveTitle('old');
    await expect(await open()).toHaveTitle('new');
  });

  quietTest('makes way at once when its version is gone', async () => {
    rmSync(quietTest.info().outputPath('site/main-old.js'));
    await expect(await open()).toHaveTitle('new');
  });
});

quietTest.describe('a host that had sent the page for what a release has brought since', () => {
  let server: Server;
  let open: (page: Page, missing: RegExp) => Promise<void>;
  let isCopied = false;

  quietTest.beforeEach(() => {
    isCopied = false;
    const site = siteHandler('dist/app');
    open = async (page, missing) => {
      server = createServer((request, response) => {
        if (!isCopied && missing.test(request.url!)) request.url = '/';
        site(request, response);
      }).listen(0);
      await page.goto(`http://localhost:${(server.address() as AddressInfo).port}/login?returnUrl=%2Ffeed`);
    };
  });
  quietTest.afterEach(() => server.close());

  for (const [what, missing] of [
    ['its main scripts and texts', /(main|scripts)-.+js$|json$/],
    ['a part of its code', /sign-in/],
  ] as const)
    quietTest(`has the app start again with ${what}`, async ({ page }) => {
      await open(page, missing);
      await expect(page.getByText('could not start')).toBeVisible();
      isCopied = true;
      await page.getByRole('button', { name: 'Try again' }).click();
      await expect(page.getByRole('textbox', { name: 'Password' })).toBeVisible();
      expect(page.url()).toContain('returnUrl=%2Ffeed');
    });

  quietTest('lets people use single sign-on again', async ({ page }) => {
    const isMissed = page.waitForResponse(/oidc-client/);
    await open(page, /oidc-client/);
    await isMissed;
    isCopied = true;
    const isProviderAsked = page.waitForRequest('**/.well-known/openid-configuration');
    await page.getByRole('button', { name: 'Login via Orvel OS' }).click();
    await isProviderAsked;
  });

  quietTest('has the assistant back at one of the next starts', async ({ page }) => {
    await open(page, /assistant/);
    isCopied = true;
    await expect(async () => {
      await page.reload();
      expect(await page.evaluate(() => 'initializeAssistant' in globalThis)).toBe(true);
    }).toPass();
  });
});
