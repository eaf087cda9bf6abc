import { expect, type Page } from '@playwright/test';
import { press, signedIn } from '../support';

/** Opens the track at a moment on a phone that is new to it. It hands in what it has measured since morning. */
export async function enterTrack(page: Page, as: string, now: Date): Promise<void> {
  await page.clock.setSystemTime(now);
  await signedIn(page, { as, scene: 'runningtracknew' });
  // The last two tell that the phone is connected, and that a month has brought new boosters.
  for (const step of ['GET STARTED', 'CONNECT', 'START NOW', 'START NOW']) await press(page, step);
  await expect(page.getByRole('button', { name: 'BOOST!' })).toBeVisible();
}
