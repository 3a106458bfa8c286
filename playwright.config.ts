import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.spec.ts',
  fullyParallel: true,
  workers: Number(process.env.WORKERS ?? 2),
  // These only end what hangs: on a busy machine every step may take many times as long as usual.
  timeout: 240_000,
  expect: { timeout: 40_000 },
  forbidOnly: Boolean(process.env.CI),
  // A machine that was busy for a moment is no fault of the app; what needs another run is listed as flaky.
  retries: process.env.CI ? 2 : 0,
  reporter: [['list']],
  outputDir: process.env.WALK_RESULTS ?? 'test-results',
  use: {
    viewport: { width: 360, height: 640 },
    hasTouch: true,
    locale: 'id-ID',
    timezoneId: 'Asia/Jakarta',
    screenshot: 'only-on-failure',
    actionTimeout: 40_000,
    launchOptions: { executablePath: process.env.CHROMIUM },
  },
});
