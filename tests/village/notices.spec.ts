import { expect, type Page } from '@playwright/test';
import {
  addDocuments,
  cloudClock,
  dataSet,
  documentsOf,
  firstVisit,
  open,
  press,
  setDocument,
  setValue,
  showsScene,
  test,
  valueAt,
} from '../support';

test.use({ timezoneId: 'Asia/Bangkok' });

interface Place {
  button: string;
  scene: string;
  /** Pictures of its notices. */
  bubble: RegExp;
  /** The device's settings that store what was seen there. */
  marker: number;
  /** Closes what is shown at a first visit. */
  greeted?: (page: Page) => Promise<void>;
}

const pressing =
  (...names: string[]) =>
  async (page: Page) => {
    for (const name of names) await press(page, name);
  };

/** Closes a card with the back button. It was not read to its end, so it is shown again at the next visit. */
const puttingCardAway = async (page: Page) => {
  const card = page.getByRole('dialog');
  await card.waitFor();
  await page.goBack();
  await expect(card).toBeHidden();
};

const places: readonly Place[] = [
  { button: 'Gift Shop', scene: 'giftshop', bubble: /Noti-Giftshop/, marker: 8 },
  { button: 'University', scene: 'university', bubble: /Noti-Classroom/, marker: 10 },
  {
    button: 'Running Track',
    scene: 'runningtracknew',
    bubble: /Noti-Running-track/,
    marker: 12,
    greeted: puttingCardAway,
  },
  {
    button: 'Town Hall',
    scene: 'townHallMain',
    bubble: /New-Topic/,
    marker: 17,
    greeted: pressing('GO ON', 'SHOW ME HOW', 'GOT IT'),
  },
  {
    button: 'Battle Stadium',
    scene: 'battlestadium',
    bubble: /new_mission/,
    marker: 40,
    greeted: pressing('NEXT', 'GOT IT!'),
  },
  { button: 'My House', scene: 'houses', bubble: /Lv-Up-Leonos|Leonus-Noti/, marker: 9 },
];

/** Notices that two buildings show only after their first one was seen: new guests, and the first day of a month. */
const secondNews = (today: string): Place[] => [
  { ...places[1]!, marker: 11 },
  ...(today.endsWith('-01') ? [{ ...places[2]!, marker: 13 }] : []),
];

/** Returns the buildings with a notice. */
const withNews = async (page: Page): Promise<string[]> => {
  const pictures = await page.locator('img').evaluateAll((all) => all.map((one) => (one as HTMLImageElement).src));
  return places.filter(({ bubble }) => pictures.some((picture) => bubble.test(picture))).map(({ button }) => button);
};

const noted = (page: Page, marker: number) =>
  page.evaluate((row) => {
    const key = Object.keys(localStorage).find((name) => name.endsWith(`row:["config","${row}"]`));
    return key ? localStorage.getItem(key) : null;
  }, marker);

/** Opens a building by a click event, because some are outside of the window. */
const enter = (page: Page, button: string) =>
  page.getByRole('button', { name: new RegExp(`^${button}`) }).dispatchEvent('click');

/** Enters a building, looks at what is new, and comes back. */
async function visit(page: Page, { button, scene, marker, greeted }: Place, isFirst: boolean): Promise<void> {
  const before = await noted(page, marker);
  await enter(page, button);
  await showsScene(page, scene);
  if (isFirst || greeted === puttingCardAway) await greeted?.(page);
  await expect.poll(() => noted(page, marker)).not.toBe(before);
  await page.goBack();
  await showsScene(page, 'village');
}

/** The local time in Bangkok as records store it, now or some days later. */
const present = async (days = 0): Promise<string> => {
  const now = Date.parse((await cloudClock({ by: 0 })).now);
  return new Date(now + (7 + 24 * days) * 3_600_000).toISOString().slice(0, 19).replace('T', ' ');
};

/** Repeats a colleague's earlier action with the current time. */
async function again(collection: string, equal: Record<string, unknown>, now: Record<string, unknown>): Promise<void> {
  const [earlier] = await documentsOf(collection, equal);
  await addDocuments(collection, [{ ...earlier, ...now }]);
}

const colleague = { company: 'demo', create_user: 'thai@demo.test' };

const post = async () =>
  again('townhall', { company: 'demo', delete: false }, { ...colleague, create_date: await present(), timezone: 7 });

/** Creates something new in every building. */
async function makeNews(): Promise<void> {
  await post();
  const time = await present();
  const [reward] = Object.keys(await valueAt<object>('rewards_company/demo'));
  await setValue(`rewards_company/demo/${reward}/updatetime`, time);
  // One that is over would be settled before anybody visits it.
  const offer = { create_date: time, class_datetime: await present(1), timezone: 7 };
  await again('classrooms', { company: 'demo', calculate: 'N' }, offer);
  await again('mission_users', colleague, { create_date: time, timezone: 7 });
  const [house] = await documentsOf('houses', { company: 'demo', house_name: 'Leonos' });
  await again(`houses/demo${house!.house}/activities`, {}, { update: time, date: time.slice(0, 10) });
  await overtake(time.slice(0, 10));
}

/** Makes a runner of the last house run just far enough for their house to lead the month. */
async function overtake(date: string): Promise<void> {
  const races = await documentsOf('running_track_month_house', { company: 'demo', date: date.slice(0, 7) });
  const [last, ...others] = races.toSorted((one, other) => Number(one.distance) - Number(other.distance));
  const users = Object.values(await valueAt<Record<string, { email: string; house?: string }>>('users'));
  const members = users.filter(({ house }) => house === last!.house).map((user) => user.email);
  const runners = await documentsOf('users_running', { company: 'demo' });
  const email = runners.map((runner) => String(runner.email)).find((runner) => members.includes(runner))!;
  // More than anybody has walked today, because it replaces an existing distance.
  const distance = Number(others.at(-1)!.distance) - Number(last!.distance) + 30_000;
  const day = { email, company: 'demo', date, yearmonth: date.slice(0, 7), distance };
  await setDocument(`running_track_day/${email}-${date}`, { ...day, distance_main: day.distance });
  const service = new URL(`/services/${dataSet()}/update_dist`, test.info().project.use.baseURL);
  const body = JSON.stringify({ email, company: 'demo', dates: [date] });
  expect((await fetch(service, { method: 'POST', headers: { access_key: 'demo' }, body })).ok).toBe(true);
}

test('each building shows its notice until it was visited, and never again', async ({ page }) => {
  const all = places.map(({ button }) => button);
  await firstVisit(page);
  await expect.poll(() => withNews(page)).toEqual(all);
  // At first, only the welcome letter is shown.
  await enter(page, 'University');
  await showsScene(page, 'universitycongrate');
  await page.goBack();
  await showsScene(page, 'village');
  const today = (await present()).slice(0, 10);
  for (const place of [...places, ...secondNews(today)]) await visit(page, place, true);

  await makeNews();
  await open(page, { scene: 'village' });
  await expect.poll(() => withNews(page)).toEqual(all);
  for (const place of places) await visit(page, place, false);

  // The notice of a newer post shows that all notices were loaded again.
  await post();
  await open(page, { scene: 'village' });
  await expect.poll(() => withNews(page)).toEqual(['Town Hall']);
  await page.waitForTimeout(500);
  expect(await withNews(page)).toEqual(['Town Hall']);
});
