import type { Locator, Page } from '@playwright/test';
import { type Measure, median } from './measure';
import { slowDown } from './phone';

const ROUNDS = 3;

/** The faces that open the five forms. */
const faces = [
  'Feedback for Aiman Z',
  'Feedback for Ploy W',
  'Welcome Noah Penrose',
  'Session feedback for Daniel H',
  'Answer Daniel H',
];

/** Runs in the page: notes the longest time between two frames. */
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

/** A hand whose touches are watched. What it looks for on the screen is found before. */
async function handOn(page: Page) {
  const frames = await page.evaluateHandle(watchFrames);
  let longest = 0;
  const watched = async (act: () => Promise<void>) => {
    await frames.evaluate((now) => void (now.longest = 0));
    await act();
    // What has just appeared takes no taps yet.
    await page.waitForTimeout(600);
    longest = Math.max(longest, await frames.evaluate((now) => now.longest));
  };
  return {
    /** Near the left edge: that is what the next face in the tray leaves free. */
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

/** Opening, filling and closing the forms of the tray, with the feed behind them. */
export const tray: Measure = async ({ browser, server }) => {
  const page = await browser.newPage({ viewport: { width: 412, height: 915 } });
  const visit = { data: `demo--bench-tray-${Date.now()}`, as: 'employee@demo.test', scene: 'quizend', animate: 'N' };
  await page.goto(`${server}/?${new URLSearchParams(visit)}`);
  const button = (name: string) => page.getByRole('button', { name, exact: true });
  await button('Answer Daniel H').waitFor();
  // Whoever has checked in is told first.
  await page.waitForTimeout(10_000);
  await slowDown(page);
  const hand = await handOn(page);
  const form = page.getByRole('dialog');
  const rounds: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    for (const face of faces) {
      await hand.tap(button(face));
      await form.waitFor();
      if (round === 0 && face === 'Feedback for Ploy W') {
        for (const step of ['Select a skill (required)', 'Planning', 'SUBMIT', 'Next']) await hand.tap(button(step));
      }
      await hand.tap(form.getByRole('textbox').first());
      await hand.write('She explains well');
      await hand.tap(button(face));
      await form.waitFor({ state: 'detached' });
    }
    rounds.push(hand.takeLongest());
  }
  await page.close();
  return [{ what: 'Longest frame in a form of the tray', value: median(rounds), unit: 'ms', limit: 33 }];
};
