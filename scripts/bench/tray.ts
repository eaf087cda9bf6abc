import type { Locator, Page } from '@playwright/test';
import { type Measure, median } from './measure';
import { slowDown } from './phone';

const ROUNDS = 3;

/** Names of the tray's buttons that open the five forms. */
const trayButtons = [
  'Feedback for Aiman Z',
  'Feedback for Ploy W',
  'Welcome Noah Penrose',
  'Session feedback for Daniel H',
  'Answer Daniel H',
];

/** Runs in the page: records the longest frame. */
const watchFrames = () => {
  const frames = {
    last: performance.now(),
    longest: 0,
    next(now: number) {
      frames.longest = Math.max(frames.longest, now - frames.last);
      frames.last = now;
      requestAnimationFrame(frames.next);
    },
  };
  requestAnimationFrame(frames.next);
  return frames;
};

/** Returns functions that tap and type while the longest frame is recorded. Finding the elements is not measured. */
async function recordFrames(page: Page) {
  const frames = await page.evaluateHandle(watchFrames);
  let longest = 0;
  const watched = async (act: () => Promise<void>) => {
    await frames.evaluate((now) => void (now.longest = 0));
    await act();
    // New elements ignore taps for a moment.
    await page.waitForTimeout(600);
    longest = Math.max(longest, await frames.evaluate((now) => now.longest));
  };
  return {
    /** Taps near the left edge, because the next button in the tray covers the rest. */
    async tap(target: Locator): Promise<void> {
      await target.scrollIntoViewIfNeeded();
      const { x, y, height } = (await target.boundingBox())!;
      await watched(() => page.mouse.click(x + 8, y + height / 2));
    },
    write: (text: string) => watched(() => page.keyboard.type(text, { delay: 40 })),
    takeLongest(): number {
      const taken = longest;
      longest = 0;
      return taken;
    },
  };
}

/** Measures opening, filling and closing the forms of the tray, with the feed behind them. */
export const tray: Measure = async ({ browser, server }) => {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  const visit = { data: `demo--bench-tray-${Date.now()}`, as: 'employee@demo.test', scene: 'quizend', animate: 'N' };
  await page.goto(`${server}/?${new URLSearchParams(visit)}`);
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('Answer Daniel H').waitFor();
  // Until then, messages about the check-in are shown.
  await page.waitForTimeout(10_000);
  await slowDown(page);
  const user = await recordFrames(page);
  const form = page.getByRole('dialog');
  const rounds: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    for (const name of trayButtons) {
      await user.tap(button(name));
      await form.waitFor();
      if (round === 0 && name === 'Feedback for Ploy W') {
        for (const step of ['Select a skill (required)', 'Planning', 'SUBMIT', 'Next']) await user.tap(button(step));
      }
      await user.tap(form.getByRole('textbox').first());
      await user.write('She explains well');
      await user.tap(button(name));
      await form.waitFor({ state: 'detached' });
    }
    rounds.push(user.takeLongest());
  }
  await page.close();
  return [{ what: 'Longest frame in a form of the tray', value: median(rounds), unit: 'ms', limit: 33 }];
};
