import { randomUUID } from 'node:crypto';
import { type Route, expect, test as base } from '@playwright/test';
import type { ChatDeed } from '../platform/chat/chats.ts';
import type { Call, Disturbance } from '../platform/control/traffic.ts';
import type { Feature } from '../platform/data/features.ts';
import { FOREIGN_ORIGIN, SECURE_ORIGIN, SITE_ORIGIN } from './origins.mjs';

const CONTROL = `${SITE_ORIGIN}/services/control`;

type Options = Omit<Disturbance, 'calls'>;

/**
 * The stand-in services as one test sees them: nothing that a test does here or in its page reaches another test.
 * Calls are named "/path", "PUT /path" or, for all below a path, "/path/*".
 */
export class Platform {
  /**
   * An address of a site that is none of ours; `calls` tells what reached it: `${foreignSite}/*`.
   * The app's content security policy lets nothing go there, so such a test needs `test.use({ bypassCSP: true })`.
   */
  readonly foreignSite: string;

  constructor(private readonly world: string) {
    this.foreignSite = `${FOREIGN_ORIGIN}/${world}`;
  }

  /** Answers with a failure, the next `times` calls or until `restore`. */
  fail(calls: string, options: Options = {}) {
    return this.disturb({ calls, status: 500, ...options });
  }

  /** Answers with a body of the test's own. */
  answer(calls: string, body: unknown, options: Options = {}) {
    return this.disturb({ calls, status: 200, body, ...options });
  }

  /** Breaks the connection off, as a bad network does. */
  drop(calls: string, options: Options = {}) {
    return this.disturb({ calls, drop: true, ...options });
  }

  /** Does what it is asked for, but nobody hears of it: only the answer gets lost. */
  lose(calls: string, options: Options = {}) {
    return this.disturb({ calls, lost: true, ...options });
  }

  /** Keeps answers back until `release`, so that no slow machine can miss what is to be seen meanwhile. */
  hold(calls: string) {
    return this.disturb({ calls, held: true });
  }

  /** Lets all calls go on that were `held`, by `hold` or as an option of the others. */
  async release() {
    await this.control('POST', '/release');
  }

  /** Ends every disturbance. */
  async restore() {
    await this.control('DELETE', '/disturbances');
  }

  /** Takes features away from all operators. The app finds out when it next loads the configuration. */
  async withdraw(...features: Feature[]) {
    await this.control('POST', '/withdrawn-features', features);
  }

  /** Ends the access tokens given out so far. */
  async expireTokens() {
    await this.control('POST', '/expire-tokens');
  }

  /** The calls so far, oldest first. */
  async calls(to: string): Promise<Call[]> {
    return (await this.control('GET', `/calls?to=${encodeURIComponent(to)}`)).json();
  }

  /** Has somebody do something in a chat without a browser of their own. */
  async chat(deed: ChatDeed) {
    await this.control('POST', '/chat-deeds', deed);
  }

  /** Breaks off the chats of all open pages, which have to connect anew. */
  async dropChatConnections() {
    await this.control('DELETE', '/chat-connections');
  }

  private async disturb(disturbance: Disturbance) {
    await this.control('POST', '/disturbances', disturbance);
  }

  /** Without the browser's own way of sending: where "localhost" has no IPv6 address, that may take seconds. */
  control(method: string, path: string, data?: object): Promise<Response> {
    return fetch(CONTROL + path, {
      method,
      headers: { cookie: `world=${this.world}`, ...(data && { 'content-type': 'application/json' }) },
      body: data && JSON.stringify(data),
    });
  }
}

/** The built app and its services, but for the chat's socket and single sign-on, whose tokens name their origin. */
async function serveSecurely(route: Route) {
  const url = route.request().url().replace(SECURE_ORIGIN, SITE_ORIGIN);
  try {
    const response = await route.fetch({ url, maxRedirects: 0 });
    const isText = /json|script|html/.test(response.headers()['content-type'] ?? '');
    const body = isText ? (await response.text()).replaceAll(SITE_ORIGIN, SECURE_ORIGIN) : undefined;
    await route.fulfill({ response, body });
  } catch {
    await route.abort(); // the connection is broken off, by a test or at its end
  }
}

/** Fails a test whose page threw an error or sent a request that no service knows. */
export const test = base.extend<{ platform: Platform; reportsErrors: boolean }>({
  /** For tests of failures that the app hands on to its error report. */
  reportsErrors: [false, { option: true }],
  platform: [
    async ({ context, reportsErrors }, use) => {
      const world = randomUUID();
      await context.addCookies([{ name: 'world', value: world, url: SITE_ORIGIN }]);
      // Nothing of the outside world takes part: its scripts are empty.
      await context.route(
        (url) => url.hostname !== 'localhost',
        (route) => route.fulfill({ contentType: 'text/javascript', body: '' }),
      );
      await context.route(`${SECURE_ORIGIN}/**`, serveSecurely);
      const errors: string[] = [];
      // Once the app has started, its error handler takes them from the browser.
      context.on('weberror', (error) => errors.push(error.error().message));
      context.on('console', (message) => {
        if (message.text().startsWith('ERROR ')) errors.push(message.text());
      });

      const platform = new Platform(world);
      await use(platform);

      const unknownCalls = await (await platform.control('GET', '/unknown-calls')).json();
      await platform.control('DELETE', '/world');
      expect(errors.length > 0, `errors that the page threw: ${errors}`).toBe(reportsErrors);
      expect(unknownCalls, 'requests that no service knows').toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
