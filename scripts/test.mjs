// Runs every check and ends with one line for the whole run: "N passed, N failed".
// Each type check and build, the lint and the format check count as one.
import { spawn } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import { join } from 'node:path';
import { SITE_ORIGIN } from '../e2e/origins.mjs';
import { standInSettings } from '../platform/settings.mjs';
import { completeSite, deploymentOption } from './deployment.mjs';
import { findChromium, findWebKit, installPackages, ng, root } from './setup.mjs';

installPackages();
const results = join(root, 'test-results');
for (const folder of [results, join(root, 'dist')]) rmSync(folder, { recursive: true, force: true });
// The built app talks to the stand-in services that the browser tests start.
const settings = deploymentOption(standInSettings(SITE_ORIGIN));
const chromium = findChromium();
const env = { ...process.env, CHROME_PATH: chromium ?? '', CI: '1' };
let passed = 0;
let failed = 0;

const bin = (path) => join(root, 'node_modules', path);

/** Runs a package's program; its output is shown whole when it ends, so that parallel checks do not mix. */
function run(name, program, ...options) {
  const started = Date.now();
  return new Promise((resolve) => {
    const child = spawn(process.execPath, [program, ...options], {
      cwd: root,
      env,
    });
    let output = '';
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (text) => (output += text));
    child.on('close', (code) => {
      const ok = code === 0 && !output.includes('[WARNING]'); // a build with warnings ends well too
      const seconds = ((Date.now() - started) / 1000).toFixed(1);
      console.log(`\n== ${name}: ${ok ? 'ok' : 'FAILED'} (${seconds} s)\n${output.trim()}`);
      resolve(ok);
    });
  });
}

async function check(...command) {
  const ok = await run(...command);
  if (ok) passed++;
  else failed++;
  return ok;
}

/** Adds a test run's own counts; a run that fails without a failed test is a failure too. */
async function tests(name, counts, ...command) {
  const ok = await run(name, ...command);
  let count = [0, 0];
  try {
    count = counts(JSON.parse(readFileSync(join(results, `${name}.json`), 'utf8')));
  } catch {
    console.log(`${name}: no report`);
  }
  passed += count[0];
  failed += count[1] || (ok ? 0 : 1);
}

const tsc = bin('typescript/bin/tsc');
const checks = Promise.all([
  check('build app', ng, 'build', 'app', settings),
  check('build assistant', ng, 'build', 'assistant'),
  check('build gallery', ng, 'build', 'gallery'),
  check('types', bin('@angular/compiler-cli/bundles/src/bin/ngc.js'), '-p', 'tsconfig.spec.json', '--noEmit'),
  check('types (node)', tsc, '-p', 'tsconfig.node.json'),
  check('texts', join(root, 'scripts/texts.mjs')),
  check('circular imports', join(root, 'scripts/circles.mjs')),
  check('lint', bin('eslint/bin/eslint.js'), '.', '--max-warnings=0'),
  check('format', bin('prettier/bin/prettier.cjs'), '--check', '--log-level=warn', '.'),
  tests('unit', (report) => [report.numPassedTests, report.numFailedTests], ng, 'test', 'app', '--no-watch'),
]);
const hasWebKit = findWebKit(); // it may have to be installed, which they needn't wait for
const builds = await checks;
const retried = [];
const specsOf = ({ specs = [], suites = [] }) => [...specs, ...suites.flatMap(specsOf)];
const browser = (report) => {
  const flaky = specsOf(report).filter(({ tests }) => tests.some(({ status }) => status === 'flaky'));
  retried.push(...flaky.map(({ file, line, title }) => `  e2e/${file}:${line} ${title}`));
  const { expected, unexpected } = report.stats;
  return [expected + flaky.length, unexpected];
};
if (builds.slice(0, 3).every(Boolean)) {
  await completeSite();
  await tests('browser', browser, bin('@playwright/test/cli.js'), 'test');
} else console.log('\n== browser: not run, there is no build');

if (retried.length)
  console.log(`\nPassed only at the second try, so something is wrong:\n${retried.join('\n')}`);
if (!hasWebKit) console.log('\nWebKit was left out: it is missing, and only root can install it, on Debian.');
console.log(`\n${passed} passed, ${failed} failed`);
process.exitCode = failed ? 1 : 0;
