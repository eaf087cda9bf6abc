/*
 * Writes posts, comments and polls, then measures in the page how soon a long conversation opens,
 * how soon a vote shows its result, and how smoothly a long feed scrolls. The three parts run one
 * after another and use separate data names, so none sees the posts of another. The openings come
 * first, because the time of the plain texts sets the limit for the real scene. The text in `MARK`
 * is how the page functions and locators find the generated rows.
 */
import type { Page } from '@playwright/test';
import { disconnectAll, firestore } from '../../backend/testClient';
import { connectTo } from './connectTo';
import { loadAll, watchFirstCard } from './feed';
import { longestFrame, scrollContainerOf } from './longList';
import { type Bench, type Measure, median } from './measure';
import { slowDown } from './phone';

const POSTS = 2000;
const COMMENTS = 500;
const ANSWERED = 100;
/**
 * The 2,000 posts take four batches. The 601 documents of the long talk take two, of 500 and 101.
 */
const BATCH = 500;
const ROUNDS = 5;
const MARK = 'benchmark';
const viewport = { width: 412, height: 915 };

/**
 * One, two or three repetitions by turns, so that neighbouring rows differ in length.
 */
const words = (place: number) => 'words of some length, as people write them. '.repeat(1 + (place % 3));
/**
 * A higher place gives an earlier time: place 0 is 00:33:20 and place 1999 is 00:00:01. All stay
 * within one day as long as there are fewer than 86,400 posts.
 */
const stamp = (place: number) => `2099-01-01 ${new Date((POSTS - place) * 1000).toISOString().slice(11, 19)}`;

const common = {
  company: 'demo',
  create_user: 'thai@demo.test',
  create_name: 'Ploy Wongsakul',
  firstname: 'Ploy',
  lastname: 'Wongsakul',
  pined: false,
  delete: false,
};
const topic = (place: number) => ({
  ...common,
  type: 'topic',
  title: `${MARK} ${place}`,
  description: words(place),
  create_date: stamp(place),
});
/**
 * `type` must follow the spread, or the post would stay a topic.
 */
const poll = (place: number) => ({
  ...topic(place),
  type: 'poll',
  options: ['Tea', 'Coffee', 'Water'],
});
/**
 * The first 100 comments announce one reply, which matches the replies that `openings` writes.
 * `likeorder` rises with the place while the date falls.
 */
const comment = (place: number) => ({
  user: 'thai@demo.test',
  name: 'Ploy W',
  value: `${MARK} ${place} ${words(place)}`,
  createdate: stamp(place),
  likeorder: place,
  comments: place < ANSWERED ? 1 : 0,
  notifications: [],
});

/** Writes documents in batches. */
async function write({ server }: Bench, data: string, all: readonly (readonly [string, object])[]): Promise<void> {
  const { documents } = await connectTo(server, data);
  for (let start = 0; start < all.length; start += BATCH) {
    const batch = firestore.writeBatch(documents);
    for (const [path, record] of all.slice(start, start + BATCH)) batch.set(firestore.doc(documents, path), record);
    await batch.commit();
  }
  await disconnectAll();
}

const many = <T>(count: number, make: (place: number) => T): T[] => Array.from({ length: count }, (_, at) => make(at));

/**
 * `more` is spread last, so it can add parameters or replace the ones before it.
 */
const addressOf = ({ server }: Bench, data: string, scene: string, props: object = {}, more: object = {}): string =>
  `${server}/?${new URLSearchParams({ data, scene, as: 'employee@demo.test', props: JSON.stringify(props), ...more })}`;

async function scrolling(bench: Bench, data: string): Promise<number> {
  await write(
    bench,
    data,
    many(POSTS, (place) => [`townhall/bench${place}`, topic(place)] as const),
  );
  const page = await bench.browser.newPage({ viewport });
  await page.goto(addressOf(bench, data, 'townHallMain'));
  // Each click waits for its button, so the three must come up in this order.
  for (const name of ['GO ON', 'SHOW ME HOW', 'GOT IT']) await page.getByRole('button', { name, exact: true }).click();
  const list = await page.getByText(MARK).first().evaluateHandle(scrollContainerOf);
  await list.evaluate(loadAll, MARK);
  // `longestFrame` looks for the first row with `MARK` again to find the list. So the list returns
  // to the top, and the next line waits until such a row is visible.
  await list.evaluate((box) => (box.scrollTop = 0));
  await page.getByText(MARK).first().waitFor();
  const longest = await longestFrame(page, MARK);
  await page.close();
  return longest;
}

/** Returns the milliseconds until a post with many comments shows the first one, and the same with plain texts. */
async function openings(bench: Bench, data: string): Promise<Record<'thread' | 'plain', number>> {
  // The title is replaced below because `topic` puts `MARK` in it. Only the comments may contain
  // the mark, or the title could be taken for the first one. The replies say just 'Yes' for the
  // same reason, and `comment(ANSWERED)` makes them announce no replies of their own.
  const post = topic(0);
  await write(bench, data, [
    ['townhall/talk', { ...post, title: 'A long talk', comments: COMMENTS, commentsall: COMMENTS + ANSWERED }],
    ...many(COMMENTS, (place) => [`townhall/talk/comments/c${place}`, comment(place)] as const),
    ...many(
      ANSWERED,
      (place) => [`townhall/talk/comments/c${place}/comments/r`, { ...comment(ANSWERED), value: 'Yes' }] as const,
    ),
  ]);
  const addresses = {
    plain: addressOf(bench, data, 'plaintalk', { id: 'talk' }),
    // With the props that a list passes. Without the home scene below, which the plain texts don't have either.
    thread: addressOf(bench, data, 'topicView', { data: { ...post, title: 'A long talk', id: 'talk' } }, { home: 'N' }),
  };
  const times = { plain: [] as number[], thread: [] as number[] };
  // One context for all rounds, so its cache keeps the code that the first round has loaded.
  const context = await bench.browser.newContext({ viewport });
  // The first round also loads the code, and is not counted.
  for (let round = 0; round <= ROUNDS; round++) {
    // Taking turns within a round spreads a slow spell of the machine over both scenes, whose
    // times are compared.
    for (const name of ['plain', 'thread'] as const) {
      const page = await context.newPage();
      await slowDown(page);
      // Must be added before `goto`, so that it runs ahead of the page's scripts.
      await page.addInitScript(watchFirstCard, MARK);
      await page.goto(addresses[name]);
      const root = page.locator('html[data-first-card]');
      await root.waitFor({ state: 'attached' });
      if (round > 0) times[name].push(Number(await root.getAttribute('data-first-card')));
      await page.close();
    }
  }
  await context.close();
  return { plain: median(times.plain), thread: median(times.thread) };
}

/** Runs in the page: returns the milliseconds from a tap on an option until the result is visible. */
const timeOfVote = async (option: HTMLElement | SVGElement): Promise<number> => {
  // Taken before the click, so the work of the click handlers counts. The poll is written without
  // votes, so a single vote makes its option 100%. The text is looked for once a frame, and one
  // more frame passes so that the result has been painted.
  const start = performance.now();
  (option as HTMLElement).click();
  while (!document.body.textContent.includes('100%')) await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
  return performance.now() - start;
};

/**
 * Loads a poll of its own for each round, so the same user can vote every time. The CPU is slowed
 * after the loading, which leaves only the vote to be measured.
 */
async function vote(bench: Bench, data: string, page: Page, place: number): Promise<number> {
  await page.goto(addressOf(bench, data, 'pollView', { data: { id: `poll${place}` } }));
  const option = page.getByRole('button', { name: 'Coffee', disabled: false });
  await option.waitFor();
  // Users read the question first. By then everything has loaded.
  await page.waitForTimeout(2000);
  await slowDown(page);
  return option.evaluate(timeOfVote);
}

async function votes(bench: Bench, data: string): Promise<number> {
  await write(
    bench,
    data,
    many(ROUNDS, (place) => [`townhall/poll${place}`, poll(place)] as const),
  );
  const context = await bench.browser.newContext({ viewport });
  const times: number[] = [];
  for (let place = 0; place < ROUNDS; place++) {
    const page = await context.newPage();
    times.push(await vote(bench, data, page, place));
    await page.close();
  }
  await context.close();
  return median(times);
}

/** Measures scrolling through years of posts, opening a long conversation, and the optimistic update after a vote. */
export const townHall: Measure = async (bench) => {
  const data = `demo--bench-townhall-${Date.now()}`;
  const { plain, thread } = await openings(bench, `${data}-talk`);
  // The entries are awaited in order, so the votes are finished before the scrolling starts. If
  // the plain texts take 400 ms, the post may take 600 ms. The numbers in the names are plain text
  // and must be changed together with the constants.
  return [
    { what: '500 comments as plain texts', value: plain, unit: 'ms' },
    { what: 'A post shows its first comments', value: thread, unit: 'ms', limit: 1.5 * plain },
    { what: 'A vote shows its bars', value: await votes(bench, `${data}-votes`), unit: 'ms', limit: 100 },
    { what: 'Longest frame through 2,000 posts', value: await scrolling(bench, data), unit: 'ms', limit: 34 },
  ];
};
