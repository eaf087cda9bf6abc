import { type BrowserContext, type BrowserContextOptions, test as base, expect, type Page } from '@playwright/test';

const run = Date.now().toString(36);

/** The test's own data set: a fresh copy of the demo company that no other test sees. */
export const dataSet = () => {
  const { testId, repeatEachIndex } = test.info();
  return `demo--${testId}-${repeatEachIndex}-${run}`.toLowerCase();
};

interface Visit {
  /** Nobody is signed in without it. */
  as?: string;
  scene?: string;
  /** The scene that it goes on to by itself, perhaps before anybody has seen it. */
  leadsTo?: string;
  props?: Record<string, unknown>;
  language?: 'en' | 'th';
  /** 'N' spares a scene that opens above the home scene the wait for that. */
  home?: 'N';
}

/** Opens the app in the test's data set, at its start or at a scene with these props. */
export const open = async (page: Page, { props, leadsTo, ...visit }: Visit = {}) => {
  const query = new URLSearchParams({ data: dataSet(), animate: 'N', ...visit });
  if (props) query.set('props', JSON.stringify(props));
  await page.goto(`/?${query}`);
  const shown = leadsTo ?? visit.scene;
  if (shown) await showsScene(page, shown);
};

/** Opens the app as somebody who signed in before. */
export const signedIn = (page: Page, visit: Visit = {}) => open(page, { as: 'employee@demo.test', ...visit });

/** Waits until a scene is the one on top. */
export const showsScene = (page: Page, scene: string) =>
  page.locator(`html[data-scene="${scene}"]`).waitFor({ state: 'attached' });

/** A question of two answers, alone on its day. */
export const yesOrNo = {
  page: 1,
  quest_id: 'fresh-air',
  genus: 'coins',
  m_choices: { en: ['Yes', 'No'] },
  m_choice_points: '2,1',
};

/** Taps the button of this name, wherever it is seen. */
export const press = (page: Page, name: string) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).click();

/** Opens the village as somebody who comes for the first time, and lets the guide show the way. */
export const firstVisit = async (page: Page, visit: Visit = {}) => {
  await signedIn(page, { scene: 'village', ...visit });
  await press(page, 'Next');
  await press(page, 'ENTER VILLAGE');
  await expect(page.getByRole('button', { name: 'ENTER VILLAGE' })).toHaveCount(0);
};

interface Fixtures {
  /** One more phone, for somebody else. It is off when the test ends: a forgotten one would go on drawing. */
  otherPhone: (options?: BrowserContextOptions) => Promise<Page>;
}

export const test = base.extend<Fixtures>({
  otherPhone: async ({ browser }, hand) => {
    const phones: BrowserContext[] = [];
    await hand(async (options) => {
      const phone = await browser.newContext(options);
      phones.push(phone);
      return phone.newPage();
    });
    await Promise.all(phones.map((phone) => phone.close()));
  },
});

/** The user looks into another app, or comes back. */
export async function turnTo(page: Page, visibility: 'hidden' | 'visible'): Promise<void> {
  await page.evaluate((state) => {
    Object.defineProperty(document, 'visibilityState', { value: state, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  }, visibility);
}

const cloud = async (path: string, body?: Record<string, unknown>) => {
  const address = new URL(path, process.env.CLOUD_URL ?? test.info().project.use.baseURL);
  address.searchParams.set('data', dataSet());
  const answer = await fetch(address, body && { method: 'POST', body: JSON.stringify(body) });
  if (!answer.ok) throw new Error(`${path} answered ${answer.status}: ${await answer.text()}`);
  return answer.json();
};

export interface Mail {
  to: string;
  subject: string;
  text: string;
  sent: string;
}

/** The newest mail to somebody, as soon as one has arrived. */
export const mail = async (to: string): Promise<Mail> => {
  let newest: Mail | undefined;
  const arrived = async () => {
    const mails: Mail[] = await cloud('/mail.json');
    newest = mails.find((mail) => mail.to === to);
    return newest !== undefined;
  };
  await expect.poll(arrived, { message: `mail to ${to}`, intervals: [50] }).toBe(true);
  return newest!;
};

/** Moves the back end's clock, and is done when everything that fell due has happened. */
export const cloudClock = (to: { now: string } | { by: number }): Promise<{ now: string }> => cloud('/clock', to);

/** Stands for a push notification that the user has opened. */
export const openPush = (to: string, data: Record<string, unknown>): Promise<unknown> => cloud('/push', { to, data });

/** What the cloud holds at a path. */
export const valueAt = async <T>(path: string): Promise<T> => (await cloud('/records', { value: path })).value;

/** Writes to the cloud as another device would. */
export const setValue = (path: string, become: unknown): Promise<unknown> => cloud('/records', { value: path, become });

export const setDocument = (path: string, become: Record<string, unknown>): Promise<unknown> =>
  cloud('/records', { document: path, become });

export const addDocuments = (collection: string, add: readonly Record<string, unknown>[]): Promise<unknown> =>
  cloud('/records', { documents: collection, add });

const foundIn = async (collection: string, equal: Record<string, unknown>) => {
  const found: { documents: { id: string; data: Record<string, unknown> }[] } = await cloud('/records', {
    documents: collection,
    equal,
  });
  return found.documents;
};

/** The documents of a collection whose fields equal those given. */
export const documentsOf = async (collection: string, equal: Record<string, unknown>) =>
  (await foundIn(collection, equal)).map(({ data }) => data);

/** One of them as the app hands it from scene to scene: with its key. */
export const documentOf = async (
  collection: string,
  equal: Record<string, unknown>,
): Promise<Record<string, unknown> & { id: string; key: string }> => {
  const [found] = await foundIn(collection, equal);
  if (!found) throw new Error(`There is nothing like ${JSON.stringify(equal)} in ${collection}`);
  return { ...found.data, id: found.id, key: found.id };
};

/** The line to the documents dies once the next write has arrived, before its answer. The returned function mends it. */
export async function loseNextAnswer(page: Page): Promise<() => Promise<void>> {
  const line = /documents:|google\.firestore/;
  let isCut = false;
  await page.route(line, async (route) => {
    const url = route.request().url();
    if (!isCut && url.includes(':commit')) {
      isCut = true;
      // Only the browser knows the name that each tab gives to the cloud.
      await route.fetch({ url: url.replace(/\/\/\w+\.localhost/, '//localhost') });
    }
    return isCut ? route.abort() : route.continue();
  });
  return () => page.unroute(line);
}
