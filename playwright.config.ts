import { defineConfig } from '@playwright/test';
import { FOREIGN_ORIGIN, GALLERY_ORIGIN, SITE_ORIGIN } from './e2e/origins.mjs';

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results/browser',
  fullyParallel: true,
  workers: '75%', // each keeps a little more than a processor busy
  // Only tests that fail wait for so long, and a busy machine may need it.
  timeout: 90_000,
  expect: { timeout: 20_000 },
  // A test that passes when tried again is reported as flaky. Where nearly all fail, that would take hours.
  retries: process.env.CI ? 1 : 0,
  maxFailures: process.env.CI ? 20 : 0,
  reporter: [['list'], ['json', { outputFile: 'test-results/browser.json' }]],
  use: {
    baseURL: SITE_ORIGIN,
    trace: 'on-first-retry',
    launchOptions: { executablePath: process.env.CHROME_PATH || undefined },
  },
  webServer: [
    {
      command: 'node --import tsx platform/server.ts',
      env: { PORT: new URL(SITE_ORIGIN).port, FOREIGN_PORT: new URL(FOREIGN_ORIGIN).port },
      url: SITE_ORIGIN,
    },
    {
      command: 'node --import tsx platform/server.ts',
      env: { PORT: new URL(GALLERY_ORIGIN).port, SITE: 'dist/gallery' },
      url: GALLERY_ORIGIN,
    },
  ],
});
