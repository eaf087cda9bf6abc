import { Company } from '../../tests/company';
import { longestFrame } from './longList';
import type { Measure } from './measure';

const REWARDS = 500;
const MARK = 'Bench reward';

/** Fills the store with copies of the demo's rewards, each with another price. */
async function fill(server: string, data: string): Promise<void> {
  const company = new Company(server, data);
  const path = 'rewards_company/demo';
  const own = Object.values(await company.valueAt<Record<string, object>>(path));
  const many = Array.from({ length: REWARDS }, (_, place) => {
    const reward_en = `${MARK} ${place}`;
    return [`r${place}`, { ...own[place % own.length], reward_en, coins: 10 + place, gems: 0, country: null }];
  });
  await company.setValue(path, Object.fromEntries(many));
}

/** Measures fast scrolling through a large store. */
export const catalogue: Measure = async ({ browser, server }) => {
  const data = `demo--bench-rewards-${Date.now()}`;
  await fill(server, data);
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  const visit = { data, scene: 'myrewards2', as: 'employee@demo.test' };
  await page.goto(`${server}/?${new URLSearchParams(visit)}`);
  const value = await longestFrame(page, MARK);
  await page.close();
  return [{ what: 'Longest frame through 500 rewards', value, unit: 'ms', limit: 34 }];
};
