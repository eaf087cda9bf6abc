import type { Page } from '@playwright/test';
import { type Measure, median } from './measure';
import { slowDown } from './phone';

const ROUNDS = 5;
/** Milliseconds that the app itself waits after an answer. Subtracted from the result. */
const PAUSE = 1000;
/** Milliseconds in which the cards fly out. */
const FLIGHT = 700;

/** The scene itself is a group too, around that of the answers. */
const answersIn = (page: Page) => page.getByRole('group').last();

/**
 * Taps the middle answer. Returns the longest frame while the cards fly out, and the time until the next question is
 * painted.
 */
const answer = (page: Page) =>
  answersIn(page).evaluate(async (answers, flight) => {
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

/** Measures the time from a tap on an answer to the next question, with a phone's CPU. */
export const answering: Measure = async ({ browser, server }) => {
  const rounds: { longest: number; time: number }[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
    await page.goto(`${server}/?data=demo--answer-${round}&as=employee@demo.test&scene=questions`);
    await answersIn(page).waitFor();
    await slowDown(page);
    // Until then the character's greeting is animated.
    await page.waitForTimeout(5000);
    rounds.push(await answer(page));
    await page.close();
  }
  return [
    {
      what: 'Answer to next question, without pause',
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
