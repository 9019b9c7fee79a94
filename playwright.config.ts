import { defineConfig } from '@playwright/test';
import { availableParallelism } from 'node:os';

import { findChromium } from './scripts/lib/chromium.mjs';

// Each run has a sandbox of its own, and its workers inherit the port.
const port = (process.env.E2E_PORT ??= String(10_000 + (process.pid % 20_000)));
const address = `http://localhost:${port}`;

const isCI = !!process.env.CI;

export default defineConfig({
  testDir: 'e2e',
  // These run only on the phones' code, with `npm run phone`.
  grepInvert: /@(phone|android|ios)\b/,
  fullyParallel: true,
  workers: Math.max(1, availableParallelism() - 2),
  timeout: 60_000,
  // A machine that also builds and checks is slow at times.
  expect: { timeout: 15_000 },
  forbidOnly: isCI,
  reporter: isCI ? 'dot' : 'list',
  use: {
    baseURL: address,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
    launchOptions: { executablePath: findChromium() },
    screenshot: 'only-on-failure',
    trace: { mode: 'retain-on-failure', screenshots: false },
  },
  webServer: { command: 'node scripts/start.mjs', url: address, env: { PORT: port }, timeout: 600_000 },
});
