import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.spec.ts',
  fullyParallel: true,
  // Whoever works on the machine meanwhile keeps some of it.
  workers: Number(process.env.WORKERS ?? (process.env.CI ? 4 : 2)),
  timeout: 60_000,
  expect: { timeout: 10_000 },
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
    actionTimeout: 10_000,
    launchOptions: { executablePath: process.env.CHROMIUM },
  },
});
