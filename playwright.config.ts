import { defineConfig } from '@playwright/test';
import { findBrowser } from './tests/browser';

export default defineConfig({
  testDir: 'tests',
  globalSetup: './tests/freshBuild.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: 'list',
  retries: process.env.CI ? 1 : 0,
  timeout: 120_000, // for a long test on a busy machine: what fails ends by the limits of a single step
  expect: { timeout: 10_000 },
  use: {
    actionTimeout: 20_000,
    navigationTimeout: 30_000,
    launchOptions: { executablePath: findBrowser() },
    viewport: { width: 414, height: 736 },
    hasTouch: true,
    isMobile: true,
    locale: 'zh-CN',
    screenshot: 'only-on-failure',
    trace: 'on-first-retry',
    reuseContext: true, // a new one takes half a second
  },
});
