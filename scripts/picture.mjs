// Shows a page of the running app as iPhones and Macs do: pictures of it, 375 and 1440 px wide, and what went wrong.
//   npm run picture -- /feed [--user=EMAIL] [--origin=http://localhost:4200]
import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { findWebKit, root } from './setup.mjs';
import { WebKitPage } from './webkit.mjs';

const { values: options, positionals } = parseArgs({
  allowPositionals: true,
  options: {
    user: { type: 'string', default: 'marco.bellini@casa-alameda.com' },
    origin: { type: 'string', default: 'http://localhost:4200' },
  },
});
const [path = '/home'] = positionals;

if (!findWebKit()) {
  console.error('WebKit is missing. On Debian, root can install it.');
  process.exit(1);
}
const page = await WebKitPage.open();
await page.signIn(options.origin, options.user);
const folder = join(root, 'test-results');
mkdirSync(folder, { recursive: true });
for (const [width, height] of [
  [375, 812],
  [1440, 900],
]) {
  await page.resize(width, height);
  await page.show(options.origin + path);
  const file = join(folder, `page-${width}.png`);
  writeFileSync(file, await page.screenshot());
  console.log(file, ...(await page.evaluate(() => globalThis.faults)));
}
await page.close();
