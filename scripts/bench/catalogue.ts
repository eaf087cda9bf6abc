import { get, ref, set } from 'firebase/database';
import { connect } from '../../backend/testClient';
import { scrollThrough, slowDown } from './feed';
import { type Measure, median } from './measure';

const ROUNDS = 3;
const REWARDS = 500;
const MARK = 'Bench reward';
/** Some eight seconds at 1,500 points a second. */
const FRAMES = 500;

/** Many times the demo's own rewards, in an order of their own. */
async function fill(server: string, data: string): Promise<void> {
  const { database } = connect({ port: Number(new URL(server).port), address: server } as never, data);
  const path = ref(database, 'rewards_company/demo');
  const own = Object.values(((await get(path)).val() ?? {}) as Record<string, object>);
  const many = Array.from({ length: REWARDS }, (_, place) => {
    const reward_en = `${MARK} ${place}`;
    return [`r${place}`, { ...own[place % own.length], reward_en, coins: 10 + place, gems: 0, country: null }];
  });
  await set(path, Object.fromEntries(many));
}

/** Runs in the page: what scrolls this card. The home scene below has a list of its own. */
const listOf = (card: HTMLElement | SVGElement): HTMLElement => {
  let box = card.parentElement;
  while (box && box.scrollHeight <= box.clientHeight + 1000) box = box.parentElement;
  return box as HTMLElement;
};

/** A large catalogue under a quick thumb. */
export const catalogue: Measure = async ({ browser, server }) => {
  const data = `demo--bench-rewards-${Date.now()}`;
  await fill(server, data);
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  const visit = { data, scene: 'myrewards2', as: 'employee@demo.test' };
  await page.goto(`${server}/?${new URLSearchParams(visit)}`);
  const list = await page.getByText(MARK).first().evaluateHandle(listOf);
  // The home scene below has found by then what is new.
  await page.waitForTimeout(10_000);
  await slowDown(page);
  const rounds: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const { longest } = await list.evaluate(scrollThrough, { mark: MARK, frames: FRAMES, from: 0.1 });
    rounds.push(longest);
  }
  await page.close();
  return [{ what: 'Longest frame through 500 rewards', value: median(rounds), unit: 'ms', limit: 34 }];
};
