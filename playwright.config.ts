import { defineConfig } from '@playwright/test';
import { FOREIGN_ORIGIN, GALLERY_ORIGIN, SITE_ORIGIN } from './e2e/origins.mjs';

export default defineConfig({
  testDir: 'e2e',
  outputDir: 'test-results/browser',
  fullyParallel: true,
  reporter: [['list'], ['json', { outputFile: 'test-results/browser.json' }]],
  use: {
    baseURL: SITE_ORIGIN,
    launchOptions: { executablePath: process.env['CHROME_PATH'] || undefined },
  },
  webServer: [
    {
      command: 'node --import tsx platform/server.ts',
      env: { PORT: new URL(SITE_ORIGIN).port, FOREIGN_PORT: new URL(FOREIGN_ORIGIN).port },
      url: SITE_ORIGIN,
    },
    {
      command: 'node --import tsx platform/gallery.ts',
      env: { PORT: new URL(GALLERY_ORIGIN).port },
      url: GALLERY_ORIGIN,
    },
  ],
});
