/*
 * Writes long lists of runners, then measures the track scene as it opens and as one distance
 * changes, the scrolling of a list, and the back end's counting of a day. Opening and changes
 * share one page, which `openTrack` hands over to `walkOn`. In that page, `data-sought` tells the
 * socket listener which text to look for, and `data-arrived` holds the time when it came. The
 * listener must be in place before the app opens its socket.
 */
import type { Page } from '@playwright/test';
import { disconnectAll, firestore } from '../../backend/testClient';
import { connectTo } from './connectTo';
import { longestFrame } from './longList';
import { type Bench, type Measure, median } from './measure';
import { slowDown } from './phone';

const RUNNERS = 3000;
const ROUNDS = 5;
const DAYS = 20_000;

/** This user's company has no runners, so the back end does not overwrite the lists that are written here. */
const READER = 'sso@demo.test';
const lists = 'running_track/harbour';
/**
 * Must be a whole number, since `runner` compares places with it. `openTrack` looks for "1501st
 * place", so the place plus one must also be a number that takes "st".
 */
const PLACE = RUNNERS / 2;

const avatar_id = '1yP2yroWDMmWCCtpu6xu';
/**
 * Distances fall by 10 from 30,000 to 10, in line with the ranks. The reader, at place 1500, has
 * 15,000.
 */
const runner = (place: number) => ({
  email: place === PLACE ? READER : `runner${place}@harbour.test`,
  name: `Runner ${place}`,
  distance: (RUNNERS - place) * 10,
  rank: place + 1,
  avatar_id,
  booster_desc: 'No active boosters',
  color: '#1d97f2',
  profilepic: '',
});

async function write(server: string, data: string, value: string, become: unknown): Promise<void> {
  const body = JSON.stringify({ value, become });
  const answer = await fetch(`${server}/records?${new URLSearchParams({ data })}`, { method: 'POST', body });
  // `fetch` does not reject on an HTTP error, and without this check the page would be measured
  // with missing records.
  if (!answer.ok) throw new Error(`Writing the records failed: ${answer.status}`);
}

/** Runs in the page before its own scripts: records when a WebSocket message with the text in `data-sought` arrives. */
const noteArrivals = () => {
  const Socket = window.WebSocket;
  window.WebSocket = class extends Socket {
    constructor(address: string | URL, protocols?: string | string[]) {
      super(address, protocols);
      // Added in the constructor, so it runs before the listeners that the app adds to the socket,
      // and the time does not include their work.
      this.addEventListener('message', ({ data }) => {
        const { sought } = document.documentElement.dataset;
        if (sought && String(data).includes(sought)) document.documentElement.dataset.arrived = `${performance.now()}`;
      });
    }
  };
};

/** Runs in the page: returns the longest frame until `rest` ms after a text has appeared. */
const framesUntil = async ({ text, rest }: { text: string; rest: number }) => {
  // 0 in `seen` means that the text has not appeared. If it appears at 1,200 ms with a `rest` of
  // 500, the loop ends at the first frame from 1,700 ms on. Without the text it would not end.
  let [longest, seen] = [0, 0];
  let now = await new Promise<number>(requestAnimationFrame);
  while (!seen || now < seen + rest) {
    const next = await new Promise<number>(requestAnimationFrame);
    longest = Math.max(longest, next - now);
    now = next;
    if (!seen && document.body.textContent.includes(text)) seen = performance.now();
  }
  // `arrived` is NaN when no message was sought, as in `openTrack`, which does not use it.
  return { longest, seen, arrived: Number(document.documentElement.dataset.arrived) };
};

async function openTrack({ browser, server }: Bench, data: string): Promise<{ page: Page; longest: number }> {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.addInitScript(noteArrivals);
  await page.goto(`${server}/?${new URLSearchParams({ data, scene: 'village', as: READER })}`);
  const door = page.getByRole('button', { name: 'Running Track' });
  await door.waitFor();
  // Until then the village preloads other scenes.
  await page.waitForTimeout(3000);
  await slowDown(page);
  // Not awaited yet: the recording has to run before the click, or the first frames of the opening
  // would be missed.
  const frames = page.evaluate(framesUntil, { text: `${PLACE + 1}st place`, rest: 2000 });
  await door.dispatchEvent('click');
  const { longest } = await frames;
  await page.getByRole('button', { name: 'GET STARTED' }).waitFor();
  await page.keyboard.press('Escape');
  return { page, longest };
}

/** Raises the distance of the colleague right behind the user, and measures until it is visible. */
async function walkOn({ server }: Bench, data: string, page: Page, round: number) {
  // The colleague at place 1501 starts with 14,990, so the first round gives 15,091, shown as
  // "15.1 KM", and the fifth 15,491, shown as "15.5 KM". The added 1 makes the number differ from
  // all the other distances, which are multiples of 10, so the text in `data-sought` fits only
  // this change.
  const distance = (RUNNERS - PLACE - 1) * 10 + 100 * round + 1;
  await page.evaluate((sought) => (document.documentElement.dataset.sought = sought), `${distance}`);
  const drawn = page.evaluate(framesUntil, { text: `${(distance / 1000).toFixed(1)} KM`, rest: 500 });
  // Comes after both the sought text and the recording have been set up, so that neither the
  // message nor the drawing can be missed.
  await write(server, data, `${lists}/daily/${PLACE + 1}/distance`, distance);
  const { longest, seen, arrived } = await drawn;
  // Both times come from the clock of the same page. The difference leaves out the back end and
  // the way to the page.
  return { longest, time: seen - arrived };
}

/** Measures scrolling through all places. */
async function scroll({ browser, server }: Bench, data: string): Promise<number> {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.goto(`${server}/?${new URLSearchParams({ data, scene: 'runningtrackmonth', as: READER })}`);
  const longest = await longestFrame(page, 'Runner ');
  await page.close();
  return longest;
}

/** Returns the milliseconds that the back end takes to count a runner's new day, with 20,000 days stored. */
async function counting(server: string, data: string): Promise<number> {
  const { documents } = await connectTo(server, data);
  const { doc, writeBatch } = firestore;
  // 40 batches of 500. `DAYS` must be a multiple of 500, because the inner loop does not check for
  // the end.
  for (let start = 0; start < DAYS; start += 500) {
    const batch = writeBatch(documents);
    for (let index = start; index < start + 500; index++) {
      const email = `walker${index % 40}@demo.test`;
      // 40 walkers get 500 days each: indexes 0 to 39 are 2020-01-01, 40 to 79 the day after, and
      // the last is 2021-05-14. `Date.UTC` carries days beyond the month over, so each pair of
      // walker and date is a document of its own.
      const date = new Date(Date.UTC(2020, 0, 1 + Math.floor(index / 40))).toISOString().slice(0, 10);
      const day = { email, company: 'demo', date, yearmonth: date.slice(0, 7), distance: 5000, distance_main: 5000 };
      batch.set(doc(documents, `running_track_day/${email}-${date}`), day);
    }
    await batch.commit();
  }
  await disconnectAll();
  const today = new Date().toISOString().slice(0, 10);
  const body = JSON.stringify({ email: 'employee@demo.test', company: 'demo', dates: [today] });
  const headers = { 'Content-Type': 'application/json', access_key: 'demo' };
  const times: number[] = [];
  // The requests run one by one, so they don't slow each other. Of 20 times, `median` takes the
  // eleventh smallest.
  for (let round = 0; round < 20; round++) {
    const begun = performance.now();
    const answer = await fetch(`${server}/services/${data}/update_dist`, { method: 'POST', headers, body });
    if (!answer.ok) throw new Error(`The distances were not counted: ${answer.status}`);
    times.push(performance.now() - begun);
  }
  return median(times);
}

/** Measures the running track with 3,000 runners in each list. */
export const track: Measure = async (bench) => {
  const data = `demo--bench-track-${Date.now()}`;
  const list = Array.from({ length: RUNNERS }, (_, place) => runner(place));
  await write(bench.server, data, lists, { daily: list, weekly: list, monthly: list });
  const { page, longest } = await openTrack(bench, data);
  const walks: { longest: number; time: number }[] = [];
  // Starts at 1, so that even the first round raises the distance by 101.
  for (let round = 1; round <= ROUNDS; round++) walks.push(await walkOn(bench, data, page, round));
  await page.close();
  return [
    { what: 'Longest frame while the track opens', value: longest, unit: 'ms' },
    {
      what: 'A colleague’s distance on the track',
      value: median(walks.map(({ time }) => time)),
      unit: 'ms',
      limit: 100,
    },
    { what: 'Longest frame as it changes', value: median(walks.map((walk) => walk.longest)), unit: 'ms', limit: 50 },
    { what: 'Longest frame through 3,000 places', value: await scroll(bench, data), unit: 'ms', limit: 34 },
    {
      what: 'The back end counts a runner’s new day',
      value: await counting(bench.server, `${data}-days`),
      unit: 'ms',
      limit: 50,
    },
  ];
};
