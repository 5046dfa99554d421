// A page in WebKit, the engine of Safari and of every web view on an iPhone. Playwright can't drive the one of Debian;
// its own driver speaks WebDriver: HTTP with JSON.
import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { findFreePort } from './servers.mjs';
import { root, systemPython } from './setup.mjs';

const WAIT_MS = 60_000;

/** Notes what goes wrong in a page: the app reports its errors to the console. */
const recorder = () => {
  const faults = (globalThis.faults = []);
  console.error = (...parts) => faults.push(parts.join(' '));
  addEventListener('unhandledrejection', ({ reason }) => faults.push(`${reason}`));
  const noteError = ({ message, target: { src = '', href = src } }) => {
    if (message || href.startsWith(location.origin)) faults.push(message ?? href);
  };
  addEventListener('error', noteError, true);
  const { send } = XMLHttpRequest.prototype;
  XMLHttpRequest.prototype.send = function (body) {
    const noteFailure = () =>
      (this.status || 500) >= 400 && faults.push(`${this.status} ${this.responseURL}`);
    for (const end of ['load', 'error']) this.addEventListener(end, noteFailure);
    send.call(this, body);
  };
};

export class WebKitPage {
  #address = '';
  #processes = [];

  /** Opens a window. Nothing outside this machine answers. */
  static async open() {
    const page = new WebKitPage();
    await page.#start();
    return page;
  }

  async #start() {
    const port = await findFreePort();
    const screen = this.#run('Xvfb', ['-displayfd', '1', '-screen', '0', '1920x1200x24'], process.env);
    const [display] = await once(screen.stdout, 'data');
    this.#run('WebKitWebDriver', [`--port=${port}`], {
      ...process.env,
      DISPLAY: `:${display}`.trim(),
      WEBKIT_SKIA_ENABLE_CPU_RENDERING: '1', // drawing through software OpenGL crashes now and then
    });
    this.#address = `http://127.0.0.1:${port}`;
    while (!(await fetch(`${this.#address}/status`).catch(() => false))) await sleep(50);
    const nobody = 'localhost:9';
    const { sessionId } = await this.#send('/session', {
      capabilities: {
        alwaysMatch: {
          proxy: { proxyType: 'manual', httpProxy: nobody, sslProxy: nobody, noProxy: ['localhost'] },
          timeouts: { implicit: WAIT_MS },
          'webkitgtk:browserOptions': {
            binary: systemPython,
            args: [join(root, 'scripts/webkit-window.py'), `(${recorder})()`],
          },
        },
      },
    });
    this.#address += `/session/${sessionId}`;
  }

  resize(width, height) {
    return this.#send('/window/rect', { width, height });
  }

  #run(program, options, env) {
    const child = spawn(program, options, { env, stdio: ['ignore', 'pipe', 'ignore'] });
    process.once('exit', () => child.kill());
    this.#processes.push(child);
    return child;
  }

  async #send(path, body, method = 'POST') {
    const reply = await fetch(this.#address + path, { method, body: body && JSON.stringify(body) });
    const { value } = await reply.json();
    if (!reply.ok) throw new Error(`WebKit: ${value.error} ${value.message}`);
    return value;
  }

  /** Opens a page of the app and waits until everything on it has come. */
  async show(address) {
    await this.#send('/url', { url: address });
    while (await this.isLoading()) await sleep(100);
  }

  isLoading() {
    return this.evaluate(
      () =>
        !document.title.includes(' – ') ||
        [...document.images].some(({ complete, loading }) => !complete && loading !== 'lazy') ||
        [...document.querySelectorAll('main :is(orvel-skeleton, orvel-spinner)')].some((mark) =>
          mark.checkVisibility(),
        ),
    );
  }

  /** The menus come last. */
  async signIn(origin, email) {
    await this.#send('/url', { url: `${origin}/login` });
    await this.#fill('body:not(:has(.page-loader)) input[type=email]', email);
    await this.#fill('input[type=password]', 'alameda');
    await this.#click('button[type=submit]:enabled');
    await this.#find('orvel-menu-desktop, orvel-menu-mobile nav');
  }

  /** Runs a function in the page. */
  evaluate(code, ...args) {
    return this.#send('/execute/sync', { script: `return (${code})(...arguments)`, args });
  }

  /** Waits for an element. */
  async #find(selector) {
    const reply = await this.#send('/element', { using: 'css selector', value: selector });
    return `/element/${Object.values(reply)[0]}`;
  }

  async #fill(selector, text) {
    await this.#send(`${await this.#find(selector)}/value`, { text });
  }

  async #click(selector) {
    await this.#send(`${await this.#find(selector)}/click`, {});
  }

  async screenshot() {
    return Buffer.from(await this.#send('/screenshot', undefined, 'GET'), 'base64');
  }

  async close() {
    await this.#send('', undefined, 'DELETE').catch(() => undefined);
    for (const child of this.#processes) child.kill();
  }
}
