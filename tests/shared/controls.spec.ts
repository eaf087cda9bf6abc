import { expect, type Locator, type Page, test } from '@playwright/test';
import { signedIn } from '../support';

test.beforeEach(({ page }) => signedIn(page, { scene: 'gallery' }));

test('the back button closes a dialog, not its scene', async ({ page }) => {
  await page.getByRole('button', { name: 'Dialog', exact: true }).click();
  await expect(page.getByRole('dialog', { name: 'Question Frequency' })).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Dialog', exact: true })).toBeVisible();
});

test('a double tap opens a sheet, and its second tap presses nothing there', async ({ page }) => {
  await page.getByRole('button', { name: 'Sheet with a field' }).dblclick({ delay: 50 });
  // The second tap would have hit the backdrop, and closed the sheet.
  await page.getByText('Draw it down').click();
});

/** Top position of an element once it has stopped moving. */
const restingTop = async (of: Locator): Promise<number> => {
  const top = async () => (await of.boundingBox())!.y;
  await expect(async () => {
    const before = await top();
    await of.page().waitForFunction(() => new Promise((drawn) => requestAnimationFrame(() => drawn(true))));
    expect(await top()).toBe(before);
  }).toPass();
  return top();
};

test('a sheet stays open after a swipe beside it, and closes after a tap', async ({ page }) => {
  await page.getByRole('button', { name: 'Sheet with a field' }).click();
  const sheet = page.getByText('Draw it down');
  const openTop = await restingTop(sheet);
  await page.mouse.move(200, 30);
  await page.mouse.down();
  await page.mouse.move(200, 90, { steps: 4 });
  await page.mouse.up();
  expect(await restingTop(sheet)).toBe(openTop);
  await page.mouse.click(200, 30);
  await expect(sheet).toHaveCount(0);
});

test('a sheet follows the finger, and closes when it is dragged far enough', async ({ page }) => {
  await page.getByRole('button', { name: 'Sheet with a field' }).click();
  const sheet = page.getByText('Draw it down');
  const top = async () => (await sheet.boundingBox())!.y;
  const drag = async (distance: number) => {
    const start = (await top()) - 36;
    await page.mouse.move(200, start);
    await page.mouse.down();
    await page.mouse.move(200, start + distance, { steps: 8 });
    return start;
  };
  const rest = await restingTop(sheet);
  await drag(60);
  expect(await top()).toBeGreaterThan(rest + 40);
  await page.mouse.move(200, rest - 36, { steps: 8 });
  await page.mouse.up();
  await expect.poll(top).toBe(rest);
  await drag(160);
  await page.mouse.up();
  await expect(sheet).toHaveCount(0);
});

test('dragging the content of a sheet does not move the sheet', async ({ page }) => {
  await page.getByRole('button', { name: 'Sheet with a list' }).click();
  const row = page.getByText('Row 9', { exact: true });
  await expect(row).toBeInViewport();
  const rest = await restingTop(row);
  await page.mouse.move(200, rest);
  await page.mouse.down();
  await page.mouse.move(200, rest + 160, { steps: 8 });
  await page.mouse.up();
  expect(await restingTop(row)).toBe(rest);
});

test('the selected time is the one that the wheels show', async ({ page }) => {
  await page.getByRole('button', { name: 'DateTime' }).click();
  await page.getByRole('button', { name: 'Next month' }).click();
  await page.getByRole('button', { name: /^15 / }).click();
  const turn = (wheel: string, row: number) =>
    page.getByLabel(wheel, { exact: true }).evaluate((scroller, top) => {
      scroller.scrollTop = top;
    }, row * 40);
  await turn('Hour', 14);
  await turn('Minute', 6);
  await expect(page.getByRole('button', { name: '30', exact: true, pressed: true })).toBeInViewport();
  await page.getByRole('dialog').getByRole('button', { name: 'CONFIRM' }).click();
  await expect(page.getByRole('status').filter({ hasText: /^20/ })).toHaveText(/-15 14:30:00$/);
});

test('holding for two seconds confirms, releasing earlier does not', async ({ page }) => {
  await page.clock.install();
  const open = page.getByRole('button', { name: 'HoldToConfirm' });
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

/** Swipes with one finger, as on a phone. */
const swipe = async (page: Page, on: Locator, across: number, down: number) => {
  const box = (await on.boundingBox())!;
  const [x, y] = [box.x + 20, box.y + 20];
  const touchscreen = await page.context().newCDPSession(page);
  await touchscreen.send('Input.dispatchTouchEvent', { type: 'touchStart', touchPoints: [{ x, y }] });
  for (let step = 1; step <= 12; step++) {
    const touchPoints = [{ x: x + (across * step) / 12, y: y + (down * step) / 12 }];
    await touchscreen.send('Input.dispatchTouchEvent', { type: 'touchMove', touchPoints });
  }
  await touchscreen.send('Input.dispatchTouchEvent', { type: 'touchEnd', touchPoints: [] });
};

test('a long list retries a failed page, renders few rows, and shows new ones after a pull to refresh', async ({
  page,
}) => {
  const list = page.getByTestId('paged');
  const row = (number: number) => list.getByText(new RegExp(`^${number}\\.`));
  const wheel = async (distance: number) => {
    await list.hover();
    await page.mouse.wheel(0, distance);
  };
  await expect(row(1)).toBeVisible();
  await expect(async () => {
    await wheel(2000);
    await expect(list.getByText('TRY AGAIN')).toBeVisible({ timeout: 200 });
  }).toPass();
  await list.getByText('TRY AGAIN').click();
  await expect(async () => {
    await wheel(2000);
    await expect(row(100)).toBeVisible({ timeout: 200 });
  }).toPass();
  expect(await list.getByText(/^\d+\./).count()).toBeLessThan(50);

  await expect(async () => {
    await wheel(-9000);
    await expect(row(1)).toBeVisible({ timeout: 200 });
  }).toPass();
  await swipe(page, list, 0, 200);
  await expect(list.getByText('This has just come')).toBeInViewport();
});

test('sliding confirms only if the knob is dragged nearly to the end', async ({ page }) => {
  const track = page.getByRole('slider', { name: 'Slide to confirm' });
  await track.scrollIntoViewIfNeeded();
  const width = (await track.boundingBox())!.width;
  await swipe(page, track, width * 0.75, 5);
  await expect(page.getByText('Sent 0 times')).toBeVisible();
  await swipe(page, track, width * 0.82, 5);
  await expect(page.getByText('Sent 1 times')).toBeVisible();
});

test('a field keeps every letter of fast typing on a busy device', async ({ page }) => {
  const errors: Error[] = [];
  page.on('pageerror', (error) => errors.push(error));
  const field = page.getByPlaceholder('Still here after a reload');
  await field.focus();
  // All in one task: React renders after each letter, but no timer runs in between.
  const text = 'The quick brown fox jumps over the lazy dog. '.repeat(5);
  await field.evaluate((_, letters) => {
    for (const letter of letters) document.execCommand('insertText', false, letter);
  }, text);
  await expect(field).toHaveValue(text);
  expect(errors).toEqual([]);
});
