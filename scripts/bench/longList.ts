import type { Page } from '@playwright/test';
import { scrollThrough } from './feed';
import { median } from './measure';
import { slowDown } from './phone';

const ROUNDS = 3;
/** About eight seconds at 1,500 points per second. */
const FRAMES = 500;

/** Runs in the page: returns the scroll container of this row. The scene below can have a long list too. */
export const scrollContainerOf = (row: HTMLElement | SVGElement): HTMLElement => {
  let box = row.parentElement;
  while (box && box.scrollHeight <= box.clientHeight + 1000) box = box.parentElement;
  return box as HTMLElement;
};

/** Returns the longest frame while scrolling fast, with a phone's CPU. `mark` is a text in every row. */
export async function longestFrame(page: Page, mark: string): Promise<number> {
  const list = await page.getByText(mark).first().evaluateHandle(scrollContainerOf);
  // Until then the scene may still load data.
  await page.waitForTimeout(10_000);
  await slowDown(page);
  const rounds: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const { longest } = await list.evaluate(scrollThrough, { mark, frames: FRAMES, from: 0.1 });
    rounds.push(longest);
  }
  return median(rounds);
}
