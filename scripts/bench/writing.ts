import type { Page } from '@playwright/test';
import { type Measure, median } from './measure';
import { slowDown } from './phone';

const ROUNDS = 5;
const before = 'When our release slipped I told the team ';
const typed = 'what I had missed, and asked each of them how they saw it. We now look at the plan together.';

/** Runs in the page: records how long the app handles each typed character before the browser can paint. */
const watchLetters = () => {
  let start = 0;
  const times: number[] = [];
  Object.assign(window, { letterTimes: times });
  document.addEventListener('input', () => (start = performance.now()), true);
  window.addEventListener('input', () => times.push(performance.now() - start));
};

/** Returns the times since the last call. */
const takeTimes = (page: Page) =>
  page.evaluate(() => (window as unknown as { letterTimes: number[] }).letterTimes.splice(0));

/** Measures typing an answer, which updates its score, tone and skill with each character. */
export const writing: Measure = async ({ browser, server }) => {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  const props = JSON.stringify({ page: 2, power_tag: 'ps_empathy' });
  const visit = { data: `demo--bench-writing-${Date.now()}`, as: 'employee@demo.test', scene: 'questions', props };
  await page.goto(`${server}/?${new URLSearchParams(visit)}`);
  const field = page.getByPlaceholder('Enter your feedback here');
  await field.waitFor();
  await slowDown(page);
  await page.evaluate(watchLetters);
  const rounds: number[][] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await field.fill(before);
    await field.press('End');
    await takeTimes(page);
    await page.keyboard.type(typed, { delay: 120 });
    rounds.push(await takeTimes(page));
  }
  await page.close();
  // The median over all rounds: a character that is slow only once is due to a busy machine.
  const letters = Array.from(typed, (_, place) => median(rounds.map((times) => times[place] ?? Number.NaN)));
  return [
    { what: 'A character in an answer', value: median(letters), unit: 'ms' },
    {
      what: 'The slowest character in an answer',
      value: Math.max(...letters),
      unit: 'ms',
      limit: 16,
    },
  ];
};
