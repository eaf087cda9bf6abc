import type { Page } from '@playwright/test';
import { type Measure, median } from './measure';
import { slowDown } from './phone';

const ROUNDS = 5;
/** What the app lets an answer be enjoyed, and how long its cards fly. */
const PAUSE = 1000;
const FLIGHT = 700;

/** Taps the middle answer. Notes the frames until all cards have left, and when the next question has been painted. */
const answer = (page: Page) =>
  page.getByRole('group').evaluate(async (answers, flight) => {
    const cards = answers.querySelectorAll<HTMLElement>('[role=button]');
    const question = answers.getAttribute('aria-label');
    const start = await new Promise<number>(requestAnimationFrame);
    cards[Math.floor(cards.length / 2)]?.click();
    let [now, longest] = [start, 0];
    while ([null, undefined, question].includes(document.querySelector('[role=heading]')?.textContent)) {
      const next = await new Promise<number>(requestAnimationFrame);
      if (next - start < flight) longest = Math.max(longest, next - now);
      now = next;
    }
    return { longest, time: (await new Promise<number>(requestAnimationFrame)) - start };
  }, FLIGHT);

/** From the tap on an answer to the next question, on a phone’s processor. */
export const answering: Measure = async ({ browser, server }) => {
  const rounds: { longest: number; time: number }[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
    await page.goto(`${server}/?data=demo--answer-${round}&as=employee@demo.test&scene=questions`);
    await page.getByRole('group').waitFor();
    await slowDown(page);
    // The friend has said hello by then.
    await page.waitForTimeout(5000);
    rounds.push(await answer(page));
    await page.close();
  }
  return [
    {
      what: 'Answer to next question, beside the pause',
      value: median(rounds.map(({ time }) => time)) - PAUSE,
      unit: 'ms',
      limit: 100,
    },
    {
      what: 'Longest frame while the answers fly out',
      value: median(rounds.map(({ longest }) => longest)),
      unit: 'ms',
      limit: 50,
    },
  ];
};
