// Installs what is missing. Needs nothing but Node, because it runs before the packages exist.
import { execFileSync, spawnSync } from 'node:child_process';
import { copyFileSync, existsSync, readFileSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

export const root = fileURLToPath(new URL('..', import.meta.url));
/** Angular's command line, to be run with this Node. */
export const ng = join(root, 'node_modules/@angular/cli/bin/ng.js');

const [major, minor] = process.versions.node.split('.').map(Number);
if (!((major === 20 && minor >= 19) || (major === 22 && minor >= 13) || major >= 24)) {
  console.error(`Node ${process.version} is too old. Use Node 20.19, 22.13, 24 or newer.`);
  process.exit(1);
}

/** Installs the locked packages unless this lock file is already the installed one. */
export function installPackages() {
  const lock = join(root, 'package-lock.json');
  const stamp = join(root, 'node_modules/.installed-lock.json');
  if (existsSync(stamp) && readFileSync(stamp).equals(readFileSync(lock))) return;
  console.log('Installing packages…');
  // On Windows npm is a .cmd file, which only a shell starts.
  const shell = process.platform === 'win32';
  execFileSync('npm', ['ci', '--no-audit', '--no-fund'], { cwd: root, stdio: 'inherit', shell });
  copyFileSync(lock, stamp);
}

const onPath = (names) =>
  process.env.PATH.split(delimiter)
    .flatMap((folder) => names.map((name) => join(folder, name)))
    .find(existsSync);

const BROWSERS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome'];

/** Installs Debian's packages where that is possible, and tells whether they are there. */
function installFromDebian(...packages) {
  if (process.getuid?.() !== 0 || !onPath(['apt-get'])) return false;
  console.log(`Installing ${packages[0]}…`);
  const apt = (...options) => {
    const all = ['-o', 'DPkg::Lock::Timeout=300', ...options]; // waits when another apt-get is at work
    return spawnSync('apt-get', all, { stdio: ['ignore', 'ignore', 'inherit'] }).status === 0;
  };
  const install = () => apt('install', '-y', '--no-install-recommends', ...packages);
  return install() || (apt('update') && install());
}

/**
 * The path of a Chromium, installed when there is none; undefined means Playwright's own. Debian's smaller headless shell
 * won't do: it has neither camera nor PDF viewer.
 */
export function findChromium() {
  const found = process.env.CHROME_PATH || onPath(BROWSERS);
  if (found) return found;
  const installed = installFromDebian('chromium') && onPath(BROWSERS);
  if (installed) return installed;
  const playwright = join(root, 'node_modules/@playwright/test/cli.js');
  execFileSync(process.execPath, [playwright, 'install', 'chromium'], { stdio: 'inherit' });
  return undefined;
}

/** The one that Debian's packages belong to. */
export const systemPython = '/usr/bin/python3';

/** Whether there is a WebKit to be driven, with a screen and a window for it. */
export const hasWebKit = () =>
  !!onPath(['WebKitWebDriver']) &&
  !!onPath(['Xvfb']) &&
  spawnSync(systemPython, ['-c', 'import gi; gi.require_version("WebKit2", "4.1")']).status === 0;

const WEBKIT = ['webkit2gtk-driver', 'gir1.2-webkit2-4.1', 'python3-gi', 'xvfb'];

/** The same, once it has been installed where it was missing. */
export const findWebKit = () => hasWebKit() || (installFromDebian(...WEBKIT) && hasWebKit());
