import type { Page } from '@playwright/test';
import { connect, disconnectAll, firestore } from '../../backend/testClient';
import { type Bench, type Measure, median } from './measure';
import { SLOWED } from './opening';

const ROUNDS = 7;
const CARDS = 5000;
const BATCH = 500;

/** Stands in every card that the measure has written. */
const MARK = 'benchmark';

/** Fills a data set with cards that are newer than all of the demo's. */
async function writeCards(server: string, data: string, count: number): Promise<void> {
  const { port, origin } = new URL(server);
  const { documents } = connect({ port: Number(port), address: origin } as Parameters<typeof connect>[0], data);
  const { collection, doc, writeBatch } = firestore;
  for (let start = 0; start < count; start += BATCH) {
    const batch = writeBatch(documents);
    for (let index = start; index < Math.min(start + BATCH, count); index++) {
      batch.set(doc(collection(documents, 'here_point')), {
        company: 'demo',
        actpage: 'show',
        date: `2099-01-01 ${new Date((CARDS - index) * 1000).toISOString().slice(11, 19)}`,
        type: 'coin',
        point: 2,
        reason: `${MARK} ${index}: ${'a reason of some length, as people write them '.repeat(1 + (index % 3))}`,
        send_to_email: 'employee@demo.test',
        send_to_name: 'Emma Lindley',
        send_anony_name: 'Ploy Wongsakul',
        congratulations: [{ email: 'thai@demo.test', firstname: 'Ploy', lastname: 'Wongsakul', type: 'love' }],
      });
    }
    await batch.commit();
  }
  await disconnectAll();
}

/** Runs in the page before its own scripts: notes how long a scene takes from its opening to its first painted card. */
const watchFirstCard = (mark: string) => {
  let start = 0;
  const replaceState = history.replaceState.bind(history);
  // The address is cleaned right before its scene opens.
  history.replaceState = (...change) => {
    start ||= performance.now();
    replaceState(...change);
  };
  const seen = new MutationObserver((changes) => {
    const added = changes.flatMap(({ addedNodes }) => [...addedNodes]);
    if (!added.some(({ textContent }) => textContent?.includes(mark))) return;
    seen.disconnect();
    requestAnimationFrame(() =>
      setTimeout(() => document.documentElement.setAttribute('data-first-card', `${performance.now() - start}`)),
    );
  });
  seen.observe(document, { childList: true, subtree: true });
};

const addressOf = (server: string, data: string, scene: string) =>
  `${server}/?${new URLSearchParams({ data, scene, as: 'employee@demo.test' })}`;

const slowDown = async (page: Page) => {
  const tools = await page.context().newCDPSession(page);
  await tools.send('Emulation.setCPUThrottlingRate', { rate: SLOWED });
};

async function openingTimes({ browser, server }: Bench, data: string): Promise<Record<'home' | 'plain', number>> {
  const times = { quizend: [] as number[], plainfeed: [] as number[] };
  const context = await browser.newContext({ viewport: { width: 412, height: 915 } });
  // The first round brings the code.
  for (let round = 0; round <= ROUNDS; round++) {
    for (const scene of ['plainfeed', 'quizend'] as const) {
      const page = await context.newPage();
      await slowDown(page);
      await page.addInitScript(watchFirstCard, MARK);
      await page.goto(addressOf(server, data, scene));
      const root = page.locator('html[data-first-card]');
      await root.waitFor({ state: 'attached' });
      if (round > 0) times[scene].push(Number(await root.getAttribute('data-first-card')));
      await page.close();
    }
  }
  await context.close();
  return { home: median(times.quizend), plain: median(times.plainfeed) };
}

/** Runs in the page: goes through the list at an even pace. Returns the longest frame and the most cards drawn at once. */
const scrollThrough = async ({ mark, frames, from }: { mark: string; frames: number; from: number }) => {
  const lists = [...document.querySelectorAll('div')].filter(
    (box) => box.scrollHeight > box.clientHeight + 1000 && getComputedStyle(box).overflowY !== 'visible',
  );
  const list = lists[0] as HTMLElement;
  list.scrollTop = from * list.scrollHeight;
  for (let pause = 0; pause < 60; pause++) await new Promise(requestAnimationFrame);
  const times: number[] = [];
  let drawn = 0;
  let now = await new Promise<number>(requestAnimationFrame);
  for (let frame = 0; frame < frames; frame++) {
    list.scrollTop += 24;
    const next = await new Promise<number>(requestAnimationFrame);
    times.push(next - now);
    now = next;
    if (frame % 30 === 0) {
      drawn = Math.max(
        drawn,
        [...list.querySelectorAll('[role=button]')].filter(({ textContent }) => textContent?.includes(mark)).length,
      );
      now = await new Promise<number>(requestAnimationFrame);
    }
  }
  return { longest: Math.max(...times), drawn };
};

/** Draws the list to its end, page by page, until the last card is there. */
const loadAll = async (page: Page) => {
  const last = page.getByText(`${MARK} ${CARDS - 1}:`);
  while (!(await last.count())) {
    await page.evaluate(() => {
      for (const box of document.querySelectorAll('div'))
        if (box.scrollHeight > box.clientHeight + 1000) box.scrollTop = box.scrollHeight;
    });
    await page.waitForTimeout(30);
  }
};

/** The home scene against the same cards as plain texts, and a feed of months. */
export const feed: Measure = async (bench) => {
  const [few, many] = ['few', 'many'].map((name) => `demo--bench-feed-${name}-${Date.now()}`) as [string, string];
  await writeCards(bench.server, few, 60);
  const { home, plain } = await openingTimes(bench, few);

  await writeCards(bench.server, many, CARDS);
  const page = await bench.browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.goto(addressOf(bench.server, many, 'quizend'));
  await page.getByText(MARK).first().waitFor();
  const first = await page.evaluate(scrollThrough, { mark: MARK, frames: 60, from: 0 });
  await loadAll(page);
  await slowDown(page);
  const all = await page.evaluate(scrollThrough, { mark: MARK, frames: 600, from: 0.4 });
  await page.close();
  return [
    { what: 'Sixty cards as plain texts', value: plain, unit: 'ms' },
    { what: 'Home shows its first cards', value: home, unit: 'ms', limit: 1.5 * plain },
    { what: 'Longest frame through 5,000 cards', value: all.longest, unit: 'ms', limit: 33 },
    { what: 'Cards drawn of 5,000', value: all.drawn, unit: 'cards', limit: first.drawn + 2 },
  ];
};
