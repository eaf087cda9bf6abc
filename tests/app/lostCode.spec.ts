import { expect, test } from '@playwright/test';
import { signedIn } from '../support';

test('a scene whose code got lost with the connection says so, and opens when it is back', async ({
  page,
  context,
}) => {
  let asked = 0;
  await page.route(/UserGuide/, async (route) => {
    if (++asked > 1) return route.continue();
    await context.setOffline(true);
    return route.abort();
  });
  const opened = signedIn(page, { scene: 'guides' });
  await expect(page.getByText('No Internet Connection…')).toBeVisible();
  await context.setOffline(false);
  await opened;
  expect(asked).toBe(2);
});
