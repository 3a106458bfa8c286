import { defineConfig } from '@playwright/test';

export default defineConfig({
  testDir: 'e2e',
  testMatch: '**/*.spec.ts',
  fullyParallel: true,
  workers: Number(process.env.WORKERS ?? 2),
  // This limit only ends tests that hang. On a busy machine, every step may take many times longer than usual.
  timeout: 240_000,
  expect: { timeout: 40_000 },
  forbidOnly: Boolean(process.env.CI),
  // A test may fail because the machine was busy for a moment. If it passes when it is repeated, the report lists it as
  // flaky.
  retries: process.env.CI ? 2 : 0,
  reporter: [['list']],
  outputDir: process.env.TEST_RESULTS ?? 'test-results',
  use: {
    viewport: { width: 360, height: 640 },
    hasTouch: true,
    locale: 'id-ID',
    timezoneId: 'Asia/Jakarta',
    screenshot: 'only-on-failure',
    // Without this setting, new screens slide in, and a click during this animation can miss a small button.
    contextOptions: { reducedMotion: 'reduce' },
    actionTimeout: 40_000,
    launchOptions: { executablePath: process.env.CHROMIUM },
  },
});
