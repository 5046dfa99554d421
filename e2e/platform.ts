import { randomUUID } from 'node:crypto';
import { expect, test as base, type APIRequestContext } from '@playwright/test';
import type { Call, Disturbance } from '../platform/control/traffic.ts';
import { FOREIGN_ORIGIN, SITE_ORIGIN } from './origins.mjs';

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

  constructor(
    private readonly request: APIRequestContext,
    world: string,
  ) {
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

  delay(calls: string, delayMs: number, options: Options = {}) {
    return this.disturb({ calls, delayMs, ...options });
  }

  /** Ends every disturbance. */
  async restore() {
    await this.request.delete(`${CONTROL}/disturbances`);
  }

  /** Ends the access tokens given out so far. */
  async expireTokens() {
    await this.request.post(`${CONTROL}/expire-tokens`);
  }

  /** The calls so far, oldest first. */
  async calls(to: string): Promise<Call[]> {
    return (await this.request.get(`${CONTROL}/calls`, { params: { to } })).json();
  }

  private async disturb(disturbance: Disturbance) {
    await this.request.post(`${CONTROL}/disturbances`, { data: disturbance });
  }
}

/** Fails a test whose page threw an error or sent a request that no service knows. */
export const test = base.extend<{ platform: Platform }>({
  platform: [
    async ({ context }, use) => {
      const world = randomUUID();
      await context.addCookies([{ name: 'world', value: world, url: SITE_ORIGIN }]);
      // Nothing of the outside world takes part: its scripts are empty.
      await context.route(
        (url) => url.hostname !== 'localhost',
        (route) => route.fulfill({ contentType: 'text/javascript', body: '' }),
      );
      const errors: string[] = [];
      // Angular hides uncaught errors from the browser's own report, so the page tells them itself.
      await context.addInitScript(() => {
        // Without an error it is only a remark of the browser's about layout.
        addEventListener('error', ({ error }) => error && console.error('Uncaught', error));
        addEventListener('unhandledrejection', ({ reason }) => console.error('Uncaught', reason));
      });
      context.on('console', (message) => {
        if (/^(Uncaught|ERROR) /.test(message.text())) errors.push(message.text());
      });

      await use(new Platform(context.request, world));

      const unknownCalls = await (await context.request.get(`${CONTROL}/unknown-calls`)).json();
      await context.request.delete(`${CONTROL}/world`);
      expect(errors, 'errors that the page threw').toEqual([]);
      expect(unknownCalls, 'requests that no service knows').toEqual([]);
    },
    { auto: true },
  ],
});

export { expect };
