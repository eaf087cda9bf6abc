import { expect, type Page } from '@playwright/test';
import { press, test } from '../support';
import { enterTrack, untilTime } from './enterTrack';

test.use({ timezoneId: 'Asia/Bangkok' });

/** Uses a booster on the runner found by `letters`. */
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

test('the open track shows a stun and its healing to the runner who was hit', async ({ page, otherPhone }) => {
  // At this time, no simulated colleague has used a booster yet.
  const now = await untilTime('01:00');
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
