import { execFileSync } from 'node:child_process';
import { defineConfig, devices } from '@playwright/test';
import { browserFlags, findChromium } from './scripts/tools/chromium';

const findPort =
  'const s = require("net").createServer().listen(0, () => { console.log(s.address().port); s.close(); })';
// Workers evaluate this file too, and inherit the port from the first process.
process.env.TEST_PORT ??= execFileSync(process.execPath, ['-e', findPort], { encoding: 'utf8' }).trim();

/** Address of the server to test. Without APP_URL, the app is built and served for this run. */
const url = process.env.APP_URL ?? `http://localhost:${process.env.TEST_PORT}`;
const command = `node scripts/run.js serve ${process.env.TEST_PORT}`;

const onPhones = 'phones/**/*.spec.ts';
const phone = { testMatch: onPhones };

/** Each run clears its output folder at the start, so projects that run in parallel need separate ones. */
const project = (name: string, files: object) => ({ name, outputDir: `.cache/test-results/${name}`, ...files });

export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.spec.ts',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // High enough for a busy machine.
  timeout: 180_000,
  expect: { timeout: 15_000 },
  // Journeys run in real time, so a busy machine can break one. A test that passes only on retry is reported.
  retries: process.env.CI ? 1 : 0,
  reporter: 'list',
  globalTeardown: './tests/rejections.ts',
  projects: [project('browser', { testIgnore: onPhones }), project('android', phone), project('ios', phone)],
  use: {
    ...devices['Pixel 7'],
    baseURL: url,
    launchOptions: { executablePath: findChromium(), args: browserFlags },
    screenshot: 'only-on-failure',
    trace: 'on-first-retry',
  },
  webServer: process.env.APP_URL ? undefined : { command, url, timeout: 300_000, stdout: 'pipe' },
});
