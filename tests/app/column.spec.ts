import { expect, test } from '@playwright/test';
import { open } from '../support';

test.use({ viewport: { width: 1280, height: 800 } });

test('a wide browser window shows the app, and what lies over it, as wide as a phone', async ({ page }) => {
  await open(page);
  await page.getByText('Data Use Policy').click();
  const box = await page.getByRole('dialog').boundingBox();
  expect(box).toMatchObject({ x: 425, width: 430 });
  const close = await page.getByText('CLOSE').boundingBox();
  expect(close!.x + close!.width).toBeLessThan(855);
});
