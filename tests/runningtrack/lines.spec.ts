import { expect } from '@playwright/test';
import { firstVisit, press, showsScene, test } from '../support';

test('opened without a connection, the track comes to life with it, even for whom nothing is measured', async ({
  page,
  context,
}) => {
  await firstVisit(page);
  await press(page, 'Running Track');
  await showsScene(page, 'runningtracknew');
  await page.getByRole('dialog').waitFor();
  await page.keyboard.press('Escape');
  await press(page, 'Close');
  await showsScene(page, 'village');

  await context.setOffline(true);
  await press(page, 'Running Track');
  await expect(page.getByText('No Internet Connection…')).toBeVisible();
  await expect(page.getByRole('dialog')).toBeHidden();
  await context.setOffline(false);
  await page.getByRole('button', { name: 'GET STARTED' }).waitFor();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('button', { name: 'BOOST!' })).toBeVisible();
  await expect(page.getByText('Delphinus').first()).toBeVisible();
});
