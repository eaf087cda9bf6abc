import { defineConfig, devices } from '@playwright/test';
import { browserFlags, findChromium } from './scripts/tools/chromium';

/** A server that already runs (for example `npm run dev`), or one built and started for this run. */
const running = process.env.APP_URL;
const port = Number(process.env.TEST_PORT ?? 8123);

export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.spec.ts',
  outputDir: '.cache/test-results',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  timeout: 30_000,
  reporter: 'list',
  use: {
    ...devices['Pixel 7'],
    baseURL: running ?? `http://localhost:${port}`,
    launchOptions: { executablePath: findChromium(), args: browserFlags },
    screenshot: 'only-on-failure',
    trace: 'retain-on-failure',
  },
  webServer: running ? undefined : { command: `node scripts/run.js serve ${port}`, port, timeout: 300_000 },
});
