import type { Page } from '@playwright/test';
import { disconnectAll, firestore } from '../../backend/testClient';
import { connectTo } from './connectTo';
import { longestFrame } from './longList';
import { type Measure, median } from './measure';

const SESSIONS = 500;
const MARK = 'Bench session';
const OPENINGS = 5;

async function fill(server: string, data: string): Promise<void> {
  const { documents } = await connectTo(server, data);
  const batch = firestore.writeBatch(documents);
  for (let place = 0; place < SESSIONS; place++) {
    batch.set(firestore.doc(documents, `classrooms/bench${place}`), {
      company: 'demo',
      class_name: `${MARK} ${place}`,
      class_description: 'A description of some length, as people write them. '.repeat(1 + (place % 3)),
      class_datetime: `2099-01-01 08:${String(place % 60).padStart(2, '0')}:00`,
      class_location: 'Studio',
      class_limit: 10,
      class_price: 2,
      minutes: 60,
      create_user: 'thai@demo.test',
      create_name: 'Ploy Wongsakul',
      create_date: '2020-01-01 08:00:00',
      calculate: 'N',
      signup: [],
    });
  }
  await batch.commit();
  await disconnectAll();
}

/** Runs in the page: returns the milliseconds from a tap on a session until its own scene is visible. */
const timeOfTap = async (row: HTMLElement | SVGElement): Promise<number> => {
  const start = performance.now();
  (row as HTMLElement).click();
  while (document.documentElement.dataset.scene !== 'universitydetailclass') await new Promise(requestAnimationFrame);
  await new Promise(requestAnimationFrame);
  return performance.now() - start;
};

async function openings(page: Page): Promise<number[]> {
  const times: number[] = [];
  // The first round also loads the code, and is not counted.
  for (let round = 0; round <= OPENINGS; round++) {
    const row = page.getByRole('button', { name: new RegExp(`^${MARK}`) }).filter({ visible: true });
    const time = await row.first().evaluate(timeOfTap);
    if (round > 0) times.push(time);
    await page.getByText('SIGN UP', { exact: true }).waitFor();
    await page.goBack();
    await page.locator('html[data-scene="university"]').waitFor({ state: 'attached' });
    await page.waitForTimeout(1000);
  }
  return times;
}

/** Measures scrolling through many sessions, and how fast one opens. */
export const university: Measure = async ({ browser, server }) => {
  const data = `demo--bench-university-${Date.now()}`;
  await fill(server, data);
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.goto(`${server}/?${new URLSearchParams({ data, scene: 'university', as: 'employee@demo.test' })}`);
  const frame = await longestFrame(page, MARK);
  const opening = median(await openings(page));
  await page.close();
  return [
    { what: 'Longest frame through 500 sessions', value: frame, unit: 'ms', limit: 34 },
    { what: 'A session opens after a tap', value: opening, unit: 'ms', limit: 250 },
  ];
};
