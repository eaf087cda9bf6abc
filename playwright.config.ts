import { execFileSync } from 'node:child_process';
import { defineConfig, devices } from '@playwright/test';
import { browserFlags, findChromium } from './scripts/tools/chromium';

const findPort =
  'const s = require("net").createServer().listen(0, () => { console.log(s.address().port); s.close(); })';
// The workers read this file again: they find the port where the first reader left it.
process.env.TEST_PORT ??= execFileSync(process.execPath, ['-e', findPort], { encoding: 'utf8' }).trim();

/** APP_URL names a server that runs already; else the app is built, and served for this run. */
const url = process.env.APP_URL ?? `http://localhost:${process.env.TEST_PORT}`;
const command = `node scripts/run.js serve ${process.env.TEST_PORT}`;

const onPhones = 'phones/**/*.spec.ts';
const phone = { testMatch: onPhones };

/** Runs empty their own folder when they begin: others may still write into theirs. */
const project = (name: string, files: object) => ({ name, outputDir: `.cache/test-results/${name}`, ...files });

export default defineConfig({
  testDir: 'tests',
  testMatch: '**/*.spec.ts',
  fullyParallel: true,
  forbidOnly: !!process.env.CI,
  // A busy machine is slow, not broken.
  timeout: 180_000,
  expect: { timeout: 15_000 },
  // Journeys measure what people do in real time; what a busy machine has spoilt is told, and tried once more.
  retries: process.env.CI ? 1 : 0,
  reporter: 'list',
  globalTeardown: './tests/missingIndexes.ts',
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
