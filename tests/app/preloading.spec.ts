import { expect, type Page, test } from '@playwright/test';
import { press, signedIn } from '../support';

/** Counts the visible images that have not loaded. */
const missing = (page: Page) =>
  page.evaluate(
    () =>
      [...document.images].filter((picture) => {
        const { top, bottom, left, right } = picture.getBoundingClientRect();
        const isInSight = bottom > 0 && right > 0 && top < window.innerHeight && left < window.innerWidth;
        return isInSight && !picture.complete;
      }).length,
  );

test('the current scene stays until the images of the next one have loaded', async ({ page }) => {
  await page.clock.install();
  await signedIn(page, { scene: 'housesstep' });
  await expect.poll(() => missing(page)).toBe(0);
  let fetched = 0;
  await page.route(/\.png/, async (route) => {
    await page.waitForTimeout(500);
    fetched += 1;
    await route.continue();
  });
  // Stops the clock, so that the app's loading timeout doesn't end.
  await page.clock.pauseAt(Date.now() + 60_000);
  await press(page, 'NEXT');
  await expect(page.getByRole('heading', { name: 'House Selection' })).toBeAttached();
  expect(await page.locator('html').getAttribute('data-scene')).toBe('housesstep');
  await expect(async () => {
    // The app checks the images in each frame.
    await page.clock.runFor(20);
    expect(await page.locator('html').getAttribute('data-scene')).toBe('houseselection');
  }).toPass();
  expect(fetched).toBeGreaterThan(0);
  expect(await missing(page)).toBe(0);
});
