import type { CDPSession } from '@playwright/test';
import { disconnectAll, firestore } from '../../backend/testClient';
import { connectTo } from './connectTo';
import { longestFrameIn } from './frames';
import { type Bench, type Measure, median } from './measure';
import { slowDown } from './phone';

const [LINES, ROUNDS] = [200, 5];
const FRAME = 1000 / 60;
const viewport = { width: 412, height: 915 };

/** Draws a loop over the whole canvas. `pace` is the time between two touch events in ms; 0 sends them at once. */
async function draw(tools: CDPSession, { x, y }: { x: number; y: number }, turn: number, steps: number, pace = 0) {
  const sent: Promise<unknown>[] = [];
  const start = performance.now();
  for (let step = 0; step <= steps; step++) {
    const angle = turn + (step * 2) / 9;
    const touchPoints = [{ x: x + 190 + 170 * Math.cos(angle), y: y + 190 + 170 * Math.sin(angle * 1.3 + turn) }];
    // Not awaited: a finger does not wait for the page either.
    sent.push(tools.send('Input.dispatchTouchEvent', { type: step ? 'touchMove' : 'touchStart', touchPoints }));
    const wait = start + step * pace - performance.now();
    if (wait > 0) await new Promise((resolve) => setTimeout(resolve, wait));
  }
  await Promise.all(sent);
  await tools.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
}

/** Measures the longest frame while a line is drawn over many others, which must not be repainted each time. */
async function drawing({ browser, server }: Bench): Promise<number> {
  const page = await browser.newPage({ viewport, deviceScaleFactor: 3, hasTouch: true });
  const props = JSON.stringify({ item: { mission_id: 'bench' } });
  const visit = { data: `demo--bench-drawing-${Date.now()}`, as: 'employee@demo.test', scene: 'sketchcanvas', props };
  await page.goto(`${server}/?${new URLSearchParams(visit)}`);
  // Waits until the scene takes taps.
  await page.getByLabel('Red').tap();
  const corner = (await page.locator('svg').first().boundingBox())!;
  const tools = await page.context().newCDPSession(page);
  for (let line = 0; line < LINES; line++) await draw(tools, corner, line, 20);
  await slowDown(page);
  const frames: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await page.waitForTimeout(500);
    // Longer than drawing takes: at its end, the new line is added to the others.
    const [longest] = await Promise.all([page.evaluate(longestFrameIn, 2500), draw(tools, corner, round, 120, FRAME)]);
    frames.push(longest);
  }
  await page.close();
  return median(frames);
}

/** Adds entries to the running mission, each with 20 votes. */
async function writeEntries(server: string, data: string, count: number): Promise<void> {
  const { documents } = await connectTo(server, data);
  const { collection, doc, getDocs, query, where, writeBatch } = firestore;
  const running = query(collection(documents, 'mission_company/demo/mission'), where('active', '==', true));
  const mission = (await getDocs(running)).docs[0]?.data();
  if (!mission) throw new Error('No mission is running');
  const batch = writeBatch(documents);
  for (let place = 0; place < count; place++) {
    const create_user = `entrant${place}@demo.test`;
    batch.set(doc(documents, `mission_users/${mission.mission_id}-${create_user}`), {
      mission_id: mission.mission_id,
      company: 'demo',
      create_user,
      create_name: `Entrant ${place}`,
      house: '-LWPrOElCYViBd6j6qP-',
      create_date: mission.createdate,
      caption: 'As it looked this morning',
      images: '',
      mission,
      vote: 20,
      usersvote: Array.from({ length: 20 }, (_, voter) => `voter${voter}@demo.test`),
    });
  }
  await batch.commit();
  await disconnectAll();
}

/** Runs in the page: returns when the mission's card and its button have appeared. */
const waitForCard = async () => {
  const times = { card: 0, play: 0 };
  while (!times.card || !times.play) {
    await new Promise(requestAnimationFrame);
    const text = document.body.textContent;
    if (!times.card && text.includes('Entry XP')) times.card = performance.now();
    if (!times.play && text.includes('PLAY')) times.play = performance.now();
  }
  return times;
};

async function openings({ browser, server }: Bench, entries: number) {
  const data = `demo--bench-stadium-${entries}-${Date.now()}`;
  await writeEntries(server, data, entries);
  const context = await browser.newContext({ viewport });
  const times: { card: number; play: number }[] = [];
  // The first round also loads the code, and is not counted.
  for (let round = 0; round <= ROUNDS; round++) {
    const page = await context.newPage();
    await slowDown(page);
    await page.goto(`${server}/?${new URLSearchParams({ data, as: 'employee@demo.test', scene: 'battlestadium' })}`);
    const shownAt = await page.evaluate(waitForCard);
    if (round > 0) times.push(shownAt);
    await page.close();
  }
  await context.close();
  return { card: median(times.map(({ card }) => card)), play: median(times.map(({ play }) => play)) };
}

/** Measures how fast the stadium opens with few and with many entries, and drawing on the canvas. */
export const battle: Measure = async (bench) => {
  const few = await openings(bench, 10);
  const many = await openings(bench, 300);
  return [
    { what: 'The mission with 10 entries', value: few.card, unit: 'ms' },
    { what: 'The mission with 300 entries', value: many.card, unit: 'ms', limit: 1.5 * few.card },
    { what: 'Until PLAY shows', value: many.play, unit: 'ms' },
    { what: `Longest frame of a line over ${LINES} others`, value: await drawing(bench), unit: 'ms', limit: 34 },
  ];
};
