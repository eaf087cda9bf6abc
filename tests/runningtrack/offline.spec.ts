import { expect } from '@playwright/test';
import { dismiss, firstVisit, press, showsScene, test } from '../support';
import { untilTime } from './enterTrack';

test.use({ timezoneId: 'Asia/Bangkok' });

test('a track that was opened without a connection loads when it is back, also without health data', async ({
  page,
  context,
}) => {
  // Later in the day, simulated colleagues use boosters, whose text would replace the button's.
  await page.clock.setSystemTime(await untilTime('01:00'));
  await firstVisit(page);
  await press(page, /^Running Track/);
  await showsScene(page, 'runningtracknew');
  const welcome = page.getByRole('dialog', { name: 'Running Track' });
  await welcome.waitFor();
  await dismiss(welcome);
  await press(page, 'Close');
  await showsScene(page, 'village');

  await context.setOffline(true);
  await press(page, /^Running Track/);
  await expect(page.getByText('No Internet Connection…')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await context.setOffline(false);
  await page.getByRole('button', { name: 'GET STARTED' }).waitFor();
  await dismiss(welcome);
  await expect(page.getByRole('button', { name: 'BOOST!' })).toBeVisible();
  await expect(page.getByText('Delphinus').first()).toBeVisible();
});
