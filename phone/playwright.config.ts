import { defineConfig } from '@playwright/test';

import shared from '../playwright.config';

import type { Os } from './system';

export default defineConfig<object, { os: Os }>({
  ...shared,
  testDir: 'tests',
  outputDir: '../test-results/phones',
  projects: [
    { name: 'android', use: { os: 'android' } },
    { name: 'ios', use: { os: 'ios' } },
  ],
});
