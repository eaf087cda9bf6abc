import type { Page } from '@playwright/test';
import { disconnectAll, firestore } from '../../backend/testClient';
import { connectTo } from './connectTo';
import { type Bench, type Measure, median } from './measure';
import { slowDown } from './phone';

const ROUNDS = 5;
const SWIPES = 5;
const MANY = 1000;
const BATCH = 500;
const ROW = 'Reply here...';

/** Adds `MANY` conversations to the manager's inbox. */
async function writeConversations({ server }: Bench, data: string): Promise<void> {
  const { documents } = await connectTo(server, data);
  const { collection, doc, writeBatch } = firestore;
  const answer = { user: 'employee@demo.test', firstname: 'Emma', lastname: 'Lindley', message: 'A walk by the canal' };
  for (let start = 0; start < MANY; start += BATCH) {
    const batch = writeBatch(documents);
    for (let index = start; index < start + BATCH; index++) {
      const date = `2099-01-01 ${new Date(index * 1000).toISOString().slice(11, 19)}`;
      batch.set(doc(collection(documents, 'messages')), {
        id: `benchmark-${index}`,
        user: 'manager@demo.test',
        user_create: 'employee@demo.test',
        type: 'Y',
        replied: true,
        questions_name: 'ช่วงนี้เป็นอย่างไรบ้าง',
        questions_name_en: 'How are things?',
        createdate: date,
        updatedate: date,
        answers: [{ ...answer, date }],
      });
    }
    await batch.commit();
  }
  await disconnectAll();
}

async function visit({ browser, server }: Bench, data: string): Promise<Page> {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.goto(`${server}/?${new URLSearchParams({ data, as: 'manager@demo.test', scene: 'myprofile' })}`);
  await page.locator('html[data-scene="myprofile"]').waitFor({ state: 'attached' });
  return page;
}

async function firstRows(bench: Bench, data: string): Promise<number> {
  const page = await visit(bench, data);
  const start = performance.now();
  await page.getByText(ROW).first().waitFor();
  await page.close();
  return performance.now() - start;
}

/**
 * Waits for the sheet that a tap opens. `measured` resolves to the time from the end of the next tap until the sheet
 * moves.
 */
const firstMove = (page: Page) =>
  page.evaluateHandle(() => {
    const measured = new Promise<number>((resolve) => {
      document.addEventListener(
        'pointerup',
        ({ timeStamp }) => {
          // Polling the sheet's position would slow it down.
          const watch = new MutationObserver((changes) => {
            const moved = changes.some(({ target }) => {
              const move = (target as HTMLElement).style.transform.match(/translateY\(([\d.]+)px/);
              return move && Number(move[1]) < innerHeight && (target as HTMLElement).closest('[aria-modal]');
            });
            if (!moved) return;
            watch.disconnect();
            resolve(performance.now() - timeStamp);
          });
          watch.observe(document, { subtree: true, attributeFilter: ['style'] });
        },
        { capture: true, once: true },
      );
    });
    return { measured };
  });

async function openings(bench: Bench, data: string): Promise<number[]> {
  const page = await visit(bench, data);
  await page.getByText('OKAY, I GOT IT').click();
  await slowDown(page);
  const times: number[] = [];
  for (let round = 0; round < SWIPES; round++) {
    const waiting = await firstMove(page);
    await page.getByText(ROW).first().click();
    times.push(await waiting.evaluate(({ measured }) => measured));
    // The sheet ignores taps until it is open.
    await page.waitForTimeout(1000);
    await page.getByLabel('Close').click();
    await page.getByRole('dialog').waitFor({ state: 'detached' });
  }
  await page.close();
  return times;
}

/** Returns the milliseconds from pressing "My profile" at home until the inbox shows its first rows. */
async function profileOpenings({ browser, server }: Bench, data: string): Promise<number[]> {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  await page.goto(`${server}/?${new URLSearchParams({ data, as: 'manager@demo.test', scene: 'quizend' })}`);
  const profile = page.getByRole('button', { name: /^My profile/ });
  const rows = page.getByText(ROW).first();
  const times: number[] = [];
  // The first opening also loads the code and shows a greeting, and is not counted.
  for (let round = 0; round <= ROUNDS; round++) {
    await profile.waitFor();
    // New scenes ignore taps for a moment.
    await page.waitForTimeout(2000);
    const start = performance.now();
    // Not a tap: notices about colleagues may cover the button.
    await profile.press('Enter');
    await rows.waitFor();
    if (round > 0) times.push(performance.now() - start);
    else {
      await page.getByText('OKAY, I GOT IT').click();
      await slowDown(page);
    }
    await page.getByRole('button', { name: 'Back' }).filter({ visible: true }).click();
  }
  await page.close();
  return times;
}

/** Measures how fast profile and inbox open, also a long inbox, and a conversation with a phone's CPU. */
export const inbox: Measure = async (bench) => {
  const [few, many] = ['few', 'many'].map((name) => `demo--bench-inbox-${name}-${Date.now()}`) as [string, string];
  await writeConversations(bench, many);
  const times: Record<'few' | 'many', number[]> = { few: [], many: [] };
  for (let round = 0; round < ROUNDS; round++) {
    times.few.push(await firstRows(bench, few));
    times.many.push(await firstRows(bench, many));
  }
  const short = median(times.few);
  return [
    { what: 'Profile opens from home', value: median(await profileOpenings(bench, few)), unit: 'ms', limit: 2000 },
    { what: 'Inbox shows its first rows', value: short, unit: 'ms' },
    { what: 'First rows with 1,000 conversations', value: median(times.many), unit: 'ms', limit: 1.2 * short },
    {
      what: 'Tap to the first move of a conversation',
      value: median(await openings(bench, few)),
      unit: 'ms',
      limit: 100,
    },
  ];
};
