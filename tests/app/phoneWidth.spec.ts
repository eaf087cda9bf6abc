import { expect, test } from '@playwright/test';
import { open, signedIn } from '../support';

test.use({ viewport: { width: 1280, height: 800 } });

test('in a wide browser window the app and its dialogs are as wide as a phone', async ({ page }) => {
  await open(page);
  await page.getByText('Data Use Policy').click();
  const box = await page.getByRole('dialog').boundingBox();
  expect(box).toMatchObject({ x: 425, width: 430 });
  const close = await page.getByText('CLOSE').boundingBox();
  expect(close!.x + close!.width).toBeLessThan(855);
});

test('a mouse drags horizontal lists without a click at the end', async ({ page }) => {
  await signedIn(page, { scene: 'myrewards2' });
  const category = page.getByRole('button', { name: 'Food & drinks' });
  const last = page.getByRole('button', { name: 'Good causes' });
  await expect(last).not.toBeInViewport({ ratio: 1 });
  // The list is at its start, so it can't follow the hand to the right.
  const { x, y } = (await category.boundingBox())!;
  await page.mouse.move(x + 20, y + 10);
  for (const pressed of ['true', 'false']) {
    await page.mouse.down();
    await page.mouse.move(x + 35, y + 10, { steps: 5 });
    await page.mouse.up();
    await expect(category).toHaveAttribute('aria-pressed', pressed);
    await page.mouse.move(x + 20, y + 10);
  }
  for (let drags = 0; drags < 3; drags++) {
    await page.mouse.move(800, (await category.boundingBox())!.y + 10);
    await page.mouse.down();
    await page.mouse.move(500, (await category.boundingBox())!.y + 10, { steps: 5 });
    await page.mouse.up();
  }
  expect((await last.boundingBox())!.x).toBeLessThan(800);
  await expect(page.getByRole('button', { pressed: true })).toHaveCount(0);
  await last.click();
  await expect(last).toHaveAttribute('aria-pressed', 'true');
});
