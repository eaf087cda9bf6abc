import { expect, test } from '@playwright/test';
import { signedIn } from '../support';

test('a scene opens although its code got lost on the way at first', async ({ page }) => {
  let asked = 0;
  await page.route(/UserGuide/, (route) => (++asked === 1 ? route.abort() : route.continue()));
  await signedIn(page, { scene: 'guides' });
  expect(asked).toBe(2);
});
