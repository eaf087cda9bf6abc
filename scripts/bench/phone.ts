import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, BrowserContext, CDPSession, Page } from '@playwright/test';
import { createServer } from '../../backend/server';
import { expoEnvironment, plainEnvironment } from '../tools/build';
import { lastLines, root, run, tool } from '../tools/programs';
import { Problem } from '../tools/steps';
import { type Measure, median } from './measure';

const ROUNDS = 7;

/** Milliseconds that a typical phone takes to show the app in `emptyApp.tsx`. */
const PHONE_MS = 200;

/** CPU throttling rate that makes this machine as slow as a phone. `matchPhone` adjusts it. */
let throttling = 4;

/** Slows the page's CPU to that of a phone. */
export const slowDown = async (page: Page): Promise<CDPSession> => {
  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: throttling });
  return tools;
};

/** Runs in the page before its own scripts: stores in `data-after` when a scene has been painted. */
const watchFor = (scene: string) => {
  const seen = new MutationObserver(() => {
    if (document.documentElement.dataset.scene !== scene) return;
    seen.disconnect();
    requestAnimationFrame(() =>
      setTimeout(() => document.documentElement.setAttribute('data-after', `${performance.now()}`)),
    );
  });
  seen.observe(document, { attributes: true, subtree: true, attributeFilter: ['data-scene'] });
};

/** A mediocre mobile connection: 200 KB/s, 150 ms round trip. */
const PHONE_CONNECTION = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };

/** Returns the milliseconds from opening an address to the painted scene, with a phone's CPU. */
export const timeToScene = async (
  context: BrowserContext,
  address: string,
  scene: string,
  connection: 'fast' | 'phone' = 'fast',
): Promise<number> => {
  const page = await context.newPage();
  const tools = await slowDown(page);
  if (connection === 'phone') await tools.send('Network.emulateNetworkConditions', PHONE_CONNECTION);
  await page.addInitScript(watchFor, scene);
  await page.goto(address);
  const root = page.locator('html[data-after]');
  await root.waitFor({ state: 'attached' });
  const time = Number(await root.getAttribute('data-after'));
  await page.close();
  return time;
};

/** Returns the same as `timeToScene`, for a browser with an empty cache. */
export const timeOfFirstVisit = async (
  browser: Browser,
  ...[address, scene, connection]: [string, string, 'phone'?]
) => {
  const context = await browser.newContext();
  const time = await timeToScene(context, address, scene, connection);
  await context.close();
  return time;
};

/** Builds and serves the app in `emptyApp.tsx`. Returns its address. */
export const serveEmptyApp = async (): Promise<string> => {
  const folder = join(root, '.cache', 'empty');
  mkdirSync(folder, { recursive: true });
  const bundle = ['--entry-file', 'scripts/bench/emptyApp.tsx', '--bundle-output', join(folder, 'app.js')];
  const args = ['export:embed', '--platform', 'web', '--dev', 'false', ...bundle];
  const { code, output } = await run(tool('expo'), args, expoEnvironment(plainEnvironment()));
  if (code !== 0) throw new Problem(`The empty screen does not build:\n${lastLines(output)}`);
  writeFileSync(join(folder, 'index.html'), '<!doctype html><div id="root"></div><script src="/app.js"></script>');
  return (await createServer({ features: [], app: folder })).address;
};

/** Adjusts the CPU throttling until this machine is as slow as a phone, so that the limits hold on any machine. */
export const matchPhone: Measure = async ({ browser, emptyApp }) => {
  const timeEmptyApp = async () => {
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round++) times.push(await timeOfFirstVisit(browser, emptyApp, 'empty'));
    return median(times);
  };
  // Only a part of the time depends on the CPU, so the first result is inexact. The second round corrects it.
  for (let look = 0; look < 2; look++) throttling = Math.max(1, (throttling * PHONE_MS) / (await timeEmptyApp()));
  const time = await timeEmptyApp();
  return [
    { what: 'CPU throttling that equals a phone', value: throttling, unit: 'times' },
    // If this is over its limit, the other results are not comparable.
    { what: 'One text on an empty screen', value: time, unit: 'ms', limit: 1.2 * PHONE_MS },
  ];
};
