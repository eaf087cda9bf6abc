import { expect, test } from '@playwright/test';
import { signedIn } from '../support';

test.beforeEach(({ page }) => signedIn(page, { scene: 'gallery' }));

test('the back button closes a dialog, not its scene', async ({ page }) => {
  await page.getByRole('button', { name: 'Dialog' }).click();
  await expect(page.getByRole('dialog', { name: 'Question Frequency' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Dialog' })).toBeVisible();
});

test('a double tap opens what it is meant for, and presses nothing there', async ({ page }) => {
  await page.getByRole('button', { name: 'Sheet' }).dblclick({ delay: 50 });
  // Where the second tap fell, it would have closed the sheet.
  await page.getByText('Swipe down').click();
});

test('a sheet follows the finger, and closes when it is drawn far enough', async ({ page }) => {
  await page.getByRole('button', { name: 'Sheet' }).click();
  const sheet = page.getByText('Swipe down');
  const top = async () => (await sheet.boundingBox())!.y;
  const drag = async (distance: number) => {
    const start = (await top()) - 36;
    await page.mouse.move(200, start);
    await page.mouse.down();
    await page.mouse.move(200, start + distance, { steps: 8 });
    return start;
  };
  await expect(async () => {
    const before = await top();
    await page.waitForFunction(() => new Promise((drawn) => requestAnimationFrame(() => drawn(true))));
    expect(await top()).toBe(before);
  }).toPass();
  const rest = await top();
  await drag(60);
  expect(await top()).toBeGreaterThan(rest + 40);
  await page.mouse.move(200, rest - 36, { steps: 8 });
  await page.mouse.up();
  await expect.poll(top).toBe(rest);
  await drag(160);
  await page.mouse.up();
  await expect(sheet).toHaveCount(0);
});

test('what is held for two seconds is confirmed, what is let go is not', async ({ page }) => {
  await page.clock.install();
  const open = page.getByRole('button', { name: 'Hold to confirm' });
  const bar = page.getByRole('button', { name: 'HOLD TO CONFIRM', exact: true });
  const outcome = page.getByRole('status').filter({ hasText: 'Confirmed' });
  const hold = async (ms: number) => {
    await open.click();
    await bar.hover();
    await page.mouse.down();
    await page.clock.runFor(ms);
    await page.mouse.up();
  };
  await hold(1000);
  await page.clock.runFor(1500);
  await expect(bar).toHaveCount(0);
  await expect(outcome).toHaveCount(0);
  await hold(2100);
  await expect(outcome).toBeVisible();
});
