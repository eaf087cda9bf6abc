import type { CDPSession, Page } from '@playwright/test';
import { longestFrameIn } from './frames';
import { type Bench, type Measure, median } from './measure';
import { slowDown } from './phone';

const ROUNDS = 5;
const viewport = { width: 412, height: 915 };
const FINGER_MS = 2600;

/** What must be visible in each scene: the images from the bundle, and this number of houses from the cloud. */
const whole = { plainmap: { scene: 'plainmap', houses: 0 }, village: { scene: 'village', houses: 3 } };

/** Runs in the page before its own scripts: stores in `data-ready` when the map is complete. */
const watchMap = async ({ scene, houses }: (typeof whole)['village']) => {
  for (;;) {
    await new Promise(requestAnimationFrame);
    const pictures = [...document.images].filter(({ src }) => /\/village\/|levelv3/.test(src));
    const isReady =
      document.documentElement.dataset.scene === scene &&
      pictures.some(({ src }) => src.includes('Map-Village')) &&
      new Set(pictures.map(({ src }) => /levelv3%2F([^%]+)/.exec(src)?.[1]).filter(Boolean)).size === houses &&
      pictures.every(({ complete }) => complete);
    if (isReady) return document.documentElement.setAttribute('data-ready', `${performance.now()}`);
  }
};

/** Opens a throttled browser where it rains, for a user who has been in the village before. */
async function openPhone({ browser, server }: Bench) {
  const place = { latitude: 13.7, longitude: 100.5 };
  const permissions = ['geolocation'];
  const context = await browser.newContext({ viewport, hasTouch: true, permissions, geolocation: place });
  await context.route(/data\/2\.5\/weather/, (route) => route.fulfill({ json: { weather: [{ id: 501 }] } }));
  const data = `demo--bench-village-${Date.now()}`;
  await context.addInitScript((key) => localStorage.setItem(key, 'Y'), `${data}/phone:detectAllowLocation`);
  const open = async (scene: keyof typeof whole, as?: string) => {
    const page = await context.newPage();
    await page.addInitScript(watchMap, whole[scene]);
    const tools = await slowDown(page);
    await page.goto(`${server}/?${new URLSearchParams({ data, scene, ...(as && { as }) })}`);
    const root = page.locator('html[data-ready]');
    await root.waitFor({ state: 'attached' });
    return { page, tools, readyAt: Number(await root.getAttribute('data-ready')) };
  };
  const { page } = await open('village', 'employee@demo.test');
  for (const name of ['Next', 'ENTER VILLAGE']) await page.getByRole('button', { name, exact: true }).click();
  await page.close();
  return { context, open };
}

/** Drags the map to and fro. Returns the longest frame. */
async function move(page: Page, tools: CDPSession): Promise<number> {
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', x?: number) =>
    tools.send('Input.dispatchTouchEvent', { type, touchPoints: x === undefined ? [] : [{ x, y: 300 + x / 4 }] });
  await touch('touchStart', 200);
  const longest = page.evaluate(longestFrameIn, FINGER_MS);
  const start = Date.now();
  while (Date.now() - start < FINGER_MS) {
    await touch('touchMove', 200 + 150 * Math.sin((Date.now() - start) / 300));
    await page.waitForTimeout(8);
  }
  await longest;
  await touch('touchEnd');
  return longest;
}

/** Compares the village with its map alone, and measures dragging it with all its animations. */
export const village: Measure = async (bench) => {
  const { context, open } = await openPhone(bench);
  const times = { plainmap: [] as number[], village: [] as number[] };
  // The first round also loads the code, and is not counted.
  for (let round = 0; round <= ROUNDS; round++) {
    for (const scene of ['plainmap', 'village'] as const) {
      const { page, readyAt } = await open(scene);
      if (round > 0) times[scene].push(readyAt);
      await page.close();
    }
  }
  const { page, tools } = await open('village');
  await page.waitForTimeout(6000);
  const moves: number[] = [];
  for (let round = 0; round < ROUNDS; round++) moves.push(await move(page, tools));
  await context.close();
  const plain = median(times.plainmap);
  return [
    { what: 'The map of the village alone', value: plain, unit: 'ms' },
    { what: 'The village is complete', value: median(times.village), unit: 'ms', limit: 1.5 * plain },
    { what: 'Longest frame while dragging the village', value: median(moves), unit: 'ms', limit: 34 },
  ];
};
