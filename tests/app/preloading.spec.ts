import { expect, type Page, test } from '@playwright/test';
import { press, signedIn } from '../support';

/** Pictures that the window shows, without those that have not come. */
const missing = (page: Page) =>
  page.evaluate(
    () =>
      [...document.images].filter((picture) => {
        const { top, bottom, left, right } = picture.getBoundingClientRect();
        const isInSight = bottom > 0 && right > 0 && top < window.innerHeight && left < window.innerWidth;
        return isInSight && !picture.complete;
      }).length,
  );

test('a scene shows with its pictures, however long they take; the one before stays until then', async ({ page }) => {
  await page.clock.install();
  await signedIn(page, { scene: 'housesstep' });
  await expect.poll(() => missing(page)).toBe(0);
  let fetched = 0;
  await page.route(/\.png/, async (route) => {
    await page.waitForTimeout(500);
    fetched += 1;
    await route.continue();
  });
  // The patience of the app comes to no end meanwhile.
  await page.clock.pauseAt(Date.now() + 60_000);
  await press(page, 'NEXT');
  await expect(page.getByRole('heading', { name: 'House Selection' })).toBeAttached();
  expect(await page.locator('html').getAttribute('data-scene')).toBe('housesstep');
  await expect(async () => {
    // It looks again with each frame.
    await page.clock.runFor(20);
    expect(await page.locator('html').getAttribute('data-scene')).toBe('houseselection');
  }).toPass();
  expect(fetched).toBeGreaterThan(0);
  expect(await missing(page)).toBe(0);
});
