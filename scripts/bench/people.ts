import type { Page } from '@playwright/test';
import { type Bench, type Measure, median } from './measure';

const PEOPLE = 20_000;
const ROUNDS = 3;

type Person = Record<string, unknown> & { email: string; firstname: string };

const figure = (person: number, step: number) => (person * step) % 997;

/** Returns copies of the demo's people as JSON, each with another address and other scores. */
async function manyPeople(server: string, data: string): Promise<string> {
  const body = JSON.stringify({ c: 'demo', t: 'users' });
  const reply = await fetch(`${server}/services/${data}/cache/get`, {
    method: 'POST',
    body,
    headers: { 'Content-Type': 'application/json' },
  });
  const own = Object.values((await reply.json()) as Record<string, Person>);
  const copies = Array.from({ length: PEOPLE - own.length }, (_, place) => ({
    ...(own[place % own.length] as Person),
    email: `person${place}@demo.test`,
    lastname: `Copy ${place}`,
    streak_count: figure(place, 7),
    super_feedback_count: figure(place, 11),
  }));
  return JSON.stringify([...own, ...copies]);
}

/** Opens the home scene of a company with 20,000 people, and waits until they have loaded. */
async function openLargeCompany({ browser, server }: Bench, data: string): Promise<Page> {
  const people = await manyPeople(server, data);
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.route('**/cache/get', (route) => route.fulfill({ contentType: 'application/json', body: people }));
  const known = page.waitForResponse('**/cache/get');
  await page.goto(`${server}/?${new URLSearchParams({ data, scene: 'quizend', as: 'employee@demo.test' })}`);
  await known;
  await page.waitForTimeout(6000);
  return page;
}

/** Runs in the page: taps a colleague's picture, and returns the longest frame within `time` ms. */
const longestFrameAfterTap = async (picture: HTMLElement | SVGElement, time: number) => {
  let now = await new Promise<number>(requestAnimationFrame);
  const end = now + time;
  let longest = 0;
  (picture as HTMLElement).click();
  while (now < end) {
    const next = await new Promise<number>(requestAnimationFrame);
    longest = Math.max(longest, next - now);
    now = next;
  }
  return longest;
};

/** Measures opening a profile, which ranks the colleague among all people. */
export const people: Measure = async (bench) => {
  const frames: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await openLargeCompany(bench, `demo--bench-people-${Date.now()}`);
    const picture = page.getByRole('button', { name: 'Ploy W', exact: true }).first();
    frames.push(await picture.evaluate(longestFrameAfterTap, 5000));
    await page.getByText('Leaderboards').waitFor();
    await page.close();
  }
  return [{ what: 'Longest frame of a profile among 20,000', value: median(frames), unit: 'ms', limit: 300 }];
};
