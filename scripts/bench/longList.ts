import type { Page } from '@playwright/test';
import { scrollThrough } from './feed';
import { median } from './measure';
import { slowDown } from './phone';

const ROUNDS = 3;
/** Some eight seconds at 1,500 points a second. */
const FRAMES = 500;

/** Runs in the page: what scrolls this row. A scene below has a list of its own. */
export const scrollContainerOf = (row: HTMLElement | SVGElement): HTMLElement => {
  let box = row.parentElement;
  while (box && box.scrollHeight <= box.clientHeight + 1000) box = box.parentElement;
  return box as HTMLElement;
};

/** The longest frame under a quick thumb, on a phone’s processor. `mark` stands in every row. */
export async function longestFrame(page: Page, mark: string): Promise<number> {
  const list = await page.getByText(mark).first().evaluateHandle(scrollContainerOf);
  // Whatever the scene looks up after its opening is here by then.
  await page.waitForTimeout(10_000);
  await slowDown(page);
  const rounds: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const { longest } = await list.evaluate(scrollThrough, { mark, frames: FRAMES, from: 0.1 });
    rounds.push(longest);
  }
  return median(rounds);
}
