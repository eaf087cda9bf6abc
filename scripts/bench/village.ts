import type { CDPSession, Page } from '@playwright/test';
import { longestFrameIn } from './frames';
import { type Bench, type Measure, median } from './measure';
import { slowDown } from './phone';

const ROUNDS = 5;
const viewport = { width: 412, height: 915 };
const FINGER_MS = 2600;

/** What has to be seen: land and buildings, which are the app's own pictures, and as many houses. */
const whole = { plainmap: { scene: 'plainmap', houses: 0 }, village: { scene: 'village', houses: 3 } };

/** Notes in the page when its map stands. Runs before the page's own scripts. */
const watchMap = async ({ scene, houses }: (typeof whole)['village']) => {
  for (;;) {
    await new Promise(requestAnimationFrame);
    const pictures = [...document.images].filter(({ src }) => /\/village\/|levelv3/.test(src));
    const stands =
      document.documentElement.dataset.scene === scene &&
      pictures.some(({ src }) => src.includes('Map-Village')) &&
      new Set(pictures.map(({ src }) => /levelv3%2F([^%]+)/.exec(src)?.[1]).filter(Boolean)).size === houses &&
      pictures.every(({ complete }) => complete);
    if (stands) return document.documentElement.setAttribute('data-stands', `${performance.now()}`);
  }
};

/** A phone in the rain, with a slowed processor, whose user has been in the village before. */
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
    const root = page.locator('html[data-stands]');
    await root.waitFor({ state: 'attached' });
    return { page, tools, stands: Number(await root.getAttribute('data-stands')) };
  };
  const { page } = await open('village', 'employee@demo.test');
  for (const name of ['Next', 'ENTER VILLAGE']) await page.getByRole('button', { name, exact: true }).click();
  await page.close();
  return { context, open };
}

/** One finger moves the map to and fro. */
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

/** The village against its ground alone, and under a finger with everything that moves in it. */
export const village: Measure = async (bench) => {
  const { context, open } = await openPhone(bench);
  const times = { plainmap: [] as number[], village: [] as number[] };
  // The first round brings the code.
  for (let round = 0; round <= ROUNDS; round++) {
    for (const scene of ['plainmap', 'village'] as const) {
      const { page, stands } = await open(scene);
      if (round > 0) times[scene].push(stands);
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
    { what: "The village's ground alone", value: plain, unit: 'ms' },
    { what: 'The village stands', value: median(times.village), unit: 'ms', limit: 1.5 * plain },
    { what: 'Longest frame of the moving village', value: median(moves), unit: 'ms', limit: 34 },
  ];
};
