import { defineConfig } from '@playwright/test';
import { findBrowser } from './scripts/find-browser.ts';

process.env.CHROMIUM_PATH = findBrowser(); // the workers inherit it

export default defineConfig({
  testDir: 'e2e',
  testMatch: '*.walk.ts',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  retries: 1, // a busy machine may lose a press; what needed a second try is listed as flaky
  workers: process.env.CI ? 4 : undefined,
  timeout: 45_000,
  expect: { timeout: 10_000 },
  reporter: [['list']],
  use: {
    locale: 'de-DE',
    timezoneId: 'Europe/Berlin',
    serviceWorkers: 'block',
    launchOptions: {
      executablePath: process.env.CHROMIUM_PATH,
      args: [
        '--disable-background-networking',
        '--disable-component-update',
        '--disable-gpu', // drawn by the processor in any case; this way it costs less, and animations go on
        '--disable-software-rasterizer',
        '--disable-sync',
        '--host-resolver-rules=MAP *.murvels.test 127.0.0.1', // for `namedHost` in `e2e/walk.ts`
        '--ip-address-space-overrides=127.0.0.1:0=public', // pages of other hosts may lead to the local service
        '--no-first-run',
      ],
    },
  },
});
