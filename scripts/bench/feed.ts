import { disconnectAll, firestore } from '../../backend/testClient';
import { connectTo } from './connectTo';
import { type Bench, type Measure, median } from './measure';
import { slowDown } from './phone';

/** High, because single results vary by 10% and the limit is not much further away. */
const ROUNDS = 15;
const CARDS = 5000;
const BATCH = 500;

/** Text in every card that this benchmark writes. */
const MARK = 'benchmark';

/** Writes feed cards that are newer than all of the demo's. */
async function writeCards(server: string, data: string, count: number): Promise<void> {
  const { documents } = await connectTo(server, data);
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

/**
 * Runs in the page before its own scripts: measures from the opening of a scene to its first painted card, and stores
 * the result in `data-first-card`.
 */
export const watchFirstCard = (mark: string) => {
  let start = 0;
  const replaceState = history.replaceState.bind(history);
  // The app removes the parameters from the URL right before it opens the scene.
  history.replaceState = (...change) => {
    start ||= performance.now();
    replaceState(...change);
  };
  const seen = new MutationObserver((changes) => {
    const added = changes.flatMap(({ addedNodes }) => [...addedNodes]);
    const cards = added.filter(({ textContent }) => textContent?.includes(mark)) as HTMLElement[];
    if (cards.length === 0) return;
    seen.disconnect();
    for (const card of cards) {
      for (const part of [card, ...card.querySelectorAll('*')]) part.setAttribute('elementtiming', 'card');
    }
  });
  // Element Timing gives the exact time of the paint, which a timer would report late if other code runs. The images in
  // the cards are painted later.
  new PerformanceObserver((painted, observer) => {
    observer.disconnect();
    const first = Math.min(...painted.getEntries().map(({ startTime }) => startTime));
    document.documentElement.setAttribute('data-first-card', `${first - start}`);
  }).observe({ type: 'element', buffered: true });
  seen.observe(document, { childList: true, subtree: true });
};

const addressOf = (server: string, data: string, scene: string) =>
  `${server}/?${new URLSearchParams({ data, scene, as: 'employee@demo.test' })}`;

async function openingTimes({ browser, server }: Bench, data: string): Promise<Record<'home' | 'plain', number>> {
  const times = { quizend: [] as number[], plainfeed: [] as number[] };
  const context = await browser.newContext({ viewport: { width: 412, height: 915 } });
  // The first round also loads the code, and is not counted.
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

/** Runs in the page: returns the scroll container of the feed. */
const findList = () =>
  [...document.querySelectorAll('div')].find((box) => box.scrollHeight > box.clientHeight + 1000) as HTMLElement;

/** Runs in the page: loads the whole list by scrolling, until only the demo's older cards are rendered. */
export const loadAll = async (list: HTMLElement, mark: string) => {
  while (list.textContent.includes(mark)) {
    list.scrollTop = list.scrollHeight;
    await new Promise((resolve) => setTimeout(resolve, 30));
  }
  return list.scrollHeight;
};

interface Way {
  mark: string;
  frames: number;
  /** Start position in the list, from 0 to 1. */
  from: number;
}

/** Runs in the page: scrolls at a constant speed. Returns the longest frame, and the most cards rendered at once. */
export const scrollThrough = async (list: HTMLElement, { mark, frames, from }: Way) => {
  list.scrollTop = from * list.scrollHeight;
  for (let rest = 0; rest < 60; rest++) await new Promise(requestAnimationFrame);
  let [longest, drawn] = [0, 0];
  let now = await new Promise<number>(requestAnimationFrame);
  for (let count = 0; count < frames; count++) {
    if (count % 10 === 0) drawn = Math.max(drawn, list.textContent.split(mark).length - 1);
    list.scrollTop += 24;
    const next = await new Promise<number>(requestAnimationFrame);
    longest = Math.max(longest, next - now);
    now = next;
  }
  return { longest, drawn };
};

async function scrolling({ browser, server }: Bench, data: string) {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.goto(addressOf(server, data, 'quizend'));
  await page.getByText(MARK).first().waitFor();
  const list = await page.evaluateHandle(findList);
  const first = await list.evaluate(scrollThrough, { mark: MARK, frames: 100, from: 0.3 });
  const height = await list.evaluate(loadAll, MARK);
  if (height < CARDS * 50) throw new Error(`The feed has not loaded completely: it is ${height} high`);
  await slowDown(page);
  const all = await list.evaluate(scrollThrough, { mark: MARK, frames: 500, from: 0.4 });
  await page.close();
  return { first, all };
}

/**
 * Compares the home scene with the same cards as plain texts, and measures scrolling through a feed of several months.
 */
export const feed: Measure = async (bench) => {
  const [few, many] = ['few', 'many'].map((name) => `demo--bench-feed-${name}-${Date.now()}`) as [string, string];
  await writeCards(bench.server, few, 60);
  const { home, plain } = await openingTimes(bench, few);
  await writeCards(bench.server, many, CARDS);
  const { first, all } = await scrolling(bench, many);
  return [
    { what: 'Sixty cards as plain texts', value: plain, unit: 'ms' },
    { what: 'Home shows its first cards', value: home, unit: 'ms', limit: 1.5 * plain },
    { what: 'Longest frame through 5,000 cards', value: all.longest, unit: 'ms', limit: 33 },
    { what: 'Cards drawn of 5,000', value: all.drawn, unit: 'cards', limit: first.drawn },
  ];
};
