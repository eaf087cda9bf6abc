import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, BrowserContext, CDPSession, Page } from '@playwright/test';
import { createServer } from '../../backend/server';
import { expoEnvironment, plainEnvironment } from '../tools/build';
import { lastLines, root, run, tool } from '../tools/programs';
import { Problem } from '../tools/steps';
import { type Measure, median } from './measure';

const ROUNDS = 7;

/** How long a phone of the kind most people have takes to show one text. */
const PHONE_MS = 200;

/** A quick machine is a phone when its processor is slowed so many times. */
let slowed = 4;

/** From here on the page has a phone's processor, on whatever machine this is. */
export const slowDown = async (page: Page): Promise<CDPSession> => {
  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: slowed });
  return tools;
};

/** Notes in the page when a scene has been painted. Runs before the page's own scripts. */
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

/** A fair connection: 200 KB a second, 150 ms there and back. */
const PHONE_CONNECTION = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };

/** Milliseconds from the address to the painted scene on a phone. */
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

/** The same for somebody who has never opened the app. */
export const timeOfFirstVisit = async (
  browser: Browser,
  ...[address, scene, connection]: [string, string, 'phone'?]
) => {
  const context = await browser.newContext();
  const time = await timeToScene(context, address, scene, connection);
  await context.close();
  return time;
};

/** Serves a screen with one text on it, and tells its address. */
export const serveOneText = async (): Promise<string> => {
  const folder = join(root, '.cache', 'empty');
  mkdirSync(folder, { recursive: true });
  const bundle = ['--entry-file', 'scripts/bench/emptyApp.tsx', '--bundle-output', join(folder, 'app.js')];
  const args = ['export:embed', '--platform', 'web', '--dev', 'false', ...bundle];
  const { code, output } = await run(tool('expo'), args, expoEnvironment(plainEnvironment()));
  if (code !== 0) throw new Problem(`The empty screen does not build:\n${lastLines(output)}`);
  writeFileSync(join(folder, 'index.html'), '<!doctype html><div id="root"></div><script src="/app.js"></script>');
  return (await createServer({ features: [], app: folder })).address;
};

/**
 * Finds out how much slower than this machine a phone is: the limits were set on one kind of machine, and the next is
 * three times as slow.
 */
export const matchPhone: Measure = async ({ browser, oneText }) => {
  const timeOneText = async () => {
    const times: number[] = [];
    for (let round = 0; round < ROUNDS; round++) times.push(await timeOfFirstVisit(browser, oneText, 'empty'));
    return median(times);
  };
  // Not all of the time is the processor's: the second look puts right what the first one took for it.
  for (let look = 0; look < 2; look++) slowed = Math.max(1, (slowed * PHONE_MS) / (await timeOneText()));
  const time = await timeOneText();
  return [
    { what: 'A phone is slower than this machine', value: slowed, unit: 'times' },
    // Without it the other limits say nothing.
    { what: 'One text on an empty screen', value: time, unit: 'ms', limit: 1.2 * PHONE_MS },
  ];
};
