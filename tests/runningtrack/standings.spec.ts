import { expect, type Page } from '@playwright/test';
import { cloudClock, press, showsScene, test, turnTo } from '../support';
import { enterTrack, untilTime } from './enterTrack';

test.use({ timezoneId: 'Asia/Bangkok' });

/** What a runner has walked by the list that shows. */
const wayOf = (page: Page, name: string) =>
  page
    .getByRole('button', { name })
    .filter({ visible: true })
    .getByText(/^\d+\.\d km$/);

test('what a colleague has walked stands in the open list, and at midnight everybody begins anew', async ({
  page,
  otherPhone,
}) => {
  const evening = await untilTime('23:55');
  await enterTrack(page, 'employee@demo.test', evening);
  await expect(page.getByText('Delphinus').first()).toBeVisible();
  await press(page, 'view leaderboard');
  await showsScene(page, 'runningtrackmonth');
  await page.getByPlaceholder('Search by name').fill('DANIEL h');
  await expect(wayOf(page, 'Daniel Hargrove')).toHaveText('0.0 km');

  await enterTrack(await otherPhone(), 'manager@demo.test', evening);
  await expect(wayOf(page, 'Daniel Hargrove')).not.toHaveText('0.0 km');

  const morning = new Date(evening.getTime() + 600_000);
  await cloudClock({ now: morning.toISOString() });
  await page.clock.setSystemTime(morning);
  await expect(wayOf(page, 'Daniel Hargrove')).toHaveText('0.0 km');
  await press(page, 'Back');
  await showsScene(page, 'runningtracknew');
  await expect(page.getByLabel('0.0 km')).toBeVisible();

  // Whoever comes back to the open track in the evening has walked since.
  await turnTo(page, 'hidden');
  await page.clock.setSystemTime(new Date(morning.getTime() + 64_800_000));
  await turnTo(page, 'visible');
  await expect(page.getByLabel('0.0 km')).toBeHidden();
});
