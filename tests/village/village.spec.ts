import { expect, type Page, test } from '@playwright/test';
import { documentOf, firstVisit, press, setDocument, showsScene } from '../support';

const shop = (page: Page) => page.getByRole('button', { name: 'Gift Shop' });

test('the map can be moved to the gift shop, and keeps its position for the next visit', async ({ page }) => {
  await firstVisit(page);
  const { width, height } = page.viewportSize()!;
  const before = (await shop(page).boundingBox())!;
  expect(before.x).toBeGreaterThan(width / 2);

  let moved = before;
  // On a busy machine, the map may not react to touches yet.
  await expect(async () => {
    await page.mouse.move(width - 20, height / 2);
    await page.mouse.down();
    await page.mouse.move(20, height / 2, { steps: 10 });
    await page.waitForTimeout(200);
    await page.mouse.up();
    await showsScene(page, 'village');
    moved = (await shop(page).boundingBox())!;
    expect(before.x - moved.x).toBeGreaterThan(width / 2);
  }).toPass();

  await shop(page).click();
  await showsScene(page, 'giftshop');
  await press(page, 'Close');
  await showsScene(page, 'village');
  await expect.poll(async () => Math.abs((await shop(page).boundingBox())!.x - moved.x)).toBeLessThan(2);
});

test('the map moves to the building that the keyboard focuses', async ({ page }) => {
  await firstVisit(page);
  const buildings = ['Gift Shop', 'University'].map((name) => page.getByRole('button', { name }));
  for (const building of buildings) await expect(building).not.toBeInViewport({ ratio: 0.5 });
  for (const building of buildings) {
    await page.keyboard.press('Tab');
    await expect(building).toBeFocused();
    await expect(building).toBeInViewport({ ratio: 0.95 });
  }
});

test('the mouse wheel zooms in, and out only as far as the map fills the window', async ({ page }) => {
  await firstVisit(page);
  const { width, height } = page.viewportSize()!;
  const size = async () => (await page.getByRole('button', { name: 'My House' }).boundingBox())!.width;
  const first = await size();
  await page.mouse.move(width / 2, height / 2);
  await expect(async () => {
    await page.mouse.wheel(0, -300);
    await expect.poll(size, { timeout: 2000 }).toBeGreaterThan(first * 1.3);
  }).toPass();
  await page.mouse.wheel(0, 3000);
  await expect.poll(size).toBeCloseTo(first, 0);
});

test('the stadium and the house open their pages', async ({ page }) => {
  await firstVisit(page);
  await press(page, /^Battle Stadium/);
  await showsScene(page, 'battlestadium');
  await press(page, 'NEXT');
  await press(page, 'GOT IT!');
  await press(page, 'Close');
  await showsScene(page, 'village');
  await press(page, /^My House/);
  await showsScene(page, 'houses');
});

test('the placement questions do not open if the company has its own houses', async ({ page }) => {
  const { id, ...leonos } = await documentOf('houses', { company: 'demo', house_name: 'Leonos' });
  await setDocument(`houses/${id}`, { ...leonos, about_en: 'The house of everybody in Bangkok' });
  await firstVisit(page, { as: 'newcomer@demo.test' });
  await expect(page.getByText(/^Lv\./).first()).toBeVisible();
  await expect(page.getByRole('button', { name: 'Join a house' })).toBeHidden();
  await press(page, /^Battle Stadium/);
  await expect(page.getByRole('button', { name: 'HIDE' })).toBeVisible();
  await expect(page.getByRole('button', { name: 'JOIN A HOUSE' })).toBeHidden();
});

test('the balloon opens the running track below it', async ({ page }) => {
  await firstVisit(page);
  const track = page.getByRole('button', { name: 'Running Track' });
  await track.hover();
  const { x, y, width, height } = (await track.boundingBox())!;
  await page.mouse.click(x + 0.8 * width, y - 0.35 * height);
  await showsScene(page, 'runningtracknew');
});
