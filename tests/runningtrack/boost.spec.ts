import { expect, type Page } from '@playwright/test';
import { cloudClock, press, test } from '../support';
import { enterTrack } from './enterTrack';

test.use({ timezoneId: 'Asia/Bangkok' });

/** One in the morning: no colleague has used a booster yet. */
async function untilNight(): Promise<Date> {
  const { now } = await cloudClock({ by: 0 });
  const night = new Date(now);
  night.setUTCHours(18, 0, 0, 0);
  if (night <= new Date(now)) night.setUTCDate(night.getUTCDate() + 1);
  await cloudClock({ now: night.toISOString() });
  return night;
}

/** Uses a booster on the runner whom the letters find. */
async function boost(page: Page, booster: string, letters: string, name: string): Promise<void> {
  await press(page, 'BOOST!');
  const panel = page.getByRole('dialog');
  while (!(await panel.getByText(booster, { exact: true }).isVisible())) await press(page, 'Next booster');
  await panel.getByRole('button', { name: 'BOOST!' }).click();
  await page.getByPlaceholder('Select Runner').fill(letters);
  await page.getByRole('button', { name }).click();
  await press(page, 'SELECT');
  await expect(page.getByText('Booster Activated')).toBeVisible();
}

test('a stun and what heals it stand on the open track of whom they hit', async ({ page, otherPhone }) => {
  const now = await untilNight();
  const [emma, daniel, grace] = [page, await otherPhone(), await otherPhone()];
  await enterTrack(daniel, 'manager@demo.test', now);
  await enterTrack(emma, 'employee@demo.test', now);
  await boost(emma, 'Stun', 'dan', 'Daniel Hargrove');
  await expect(daniel.getByText('Stunned by @Emma L')).toBeVisible();
  await expect(emma.getByText('You stunned @Daniel H')).toBeVisible();

  await enterTrack(grace, 'admin@demo.test', now);
  await boost(grace, 'Heal', 'dan', 'Daniel Hargrove');
  await expect(daniel.getByText('You got healed by @Grace E')).toBeVisible();
});
