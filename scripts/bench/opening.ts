import type { BrowserContext, Page } from '@playwright/test';

export const SLOWED = 4;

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

const open = async (page: Page, address: string, scene: string): Promise<number> => {
  await page.addInitScript(watchFor, scene);
  await page.goto(address);
  const root = page.locator('html[data-after]');
  await root.waitFor({ state: 'attached' });
  return Number(await root.getAttribute('data-after'));
};

/** A phone with a fair connection: 200 KB a second, 150 ms there and back. */
const PHONE_LINE = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 100_000 };

/** Milliseconds from the address to the painted scene, on a processor slowed four times. */
export const timeToScene = async (
  context: BrowserContext,
  address: string,
  scene: string,
  line: 'fast' | 'phone' = 'fast',
): Promise<number> => {
  const page = await context.newPage();
  const session = await context.newCDPSession(page);
  if (line === 'phone') await session.send('Network.emulateNetworkConditions', PHONE_LINE);
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
  const time = await open(page, address, scene);
  await page.close();
  return time;
};

/** Runs in the page: the longest frame of the next milliseconds. */
export const longestFrameIn = async (time: number) => {
  let now = await new Promise<number>(requestAnimationFrame);
  const end = now + time;
  let longest = 0;
  while (now < end) {
    const next = await new Promise<number>(requestAnimationFrame);
    longest = Math.max(longest, next - now);
    now = next;
  }
  return longest;
};
