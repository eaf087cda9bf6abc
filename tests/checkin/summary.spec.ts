import { expect, type Page, test } from '@playwright/test';
import { cloudClock, documentsOf, showsScene, signedIn, valueAt, yesOrNo } from '../support';

const press = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).click();
const coins = (email: string) => valueAt<number>(`users/${email.replace('.', '||')}/coin`);

test('after the check-in, the summary shows the coins and a spark, and opens the feed', async ({ page }) => {
  await signedIn(page, { scene: 'questions', props: yesOrNo });
  await press(page, 'Yes');
  await showsScene(page, 'spark');
  await expect(page.getByText('You’ve collected +2 coins from daily questions')).toBeVisible();
  await expect(page.getByText('GOOD MORNINGS')).toBeVisible();
  await expect.poll(() => valueAt('users/employee@demo||test/spark_read')).toBe('Y');

  const read = page.getByRole('heading', { name: 'Half an hour of your own' });
  await press(page, 'FAVORITE');
  await press(page, 'Previous');
  await expect(read).toBeHidden();
  await press(page, 'Next');
  await expect(read).toBeVisible();
  await expect(page.getByText('FAVORITE')).toBeHidden();
  await expect
    .poll(() => documentsOf('spark_users_favorite', { class_id: 'quiet-half-hour' }))
    .toEqual([expect.objectContaining({ email: 'employee@demo.test', count: 1 })]);

  await press(page, 'GO TO ACTIVITY FEED');
  await showsScene(page, 'quizend');
});

test('steps and sleep appear once access to the health data is allowed', async ({ page }) => {
  // A Friday, so that the week has past days.
  const friday = new Date();
  friday.setUTCDate(friday.getUTCDate() + ((12 - friday.getUTCDay()) % 7));
  friday.setUTCHours(5);
  await page.clock.install({ time: friday });
  await cloudClock({ now: friday.toISOString() });
  await signedIn(page, { scene: 'spark' });
  await press(page, /^TUE/);
  await expect(page.getByText(/^TUESDAY, /)).toBeVisible();
  await page.getByRole('button', { name: 'Connect Google Fit' }).first().click();
  await press(page, 'ALLOW ACCESS');
  await expect(page.getByText(/^[\d,]{4,} Steps$/)).toBeVisible();
  await expect(page.getByText(/^\dh.* Sleep Duration$/)).toBeVisible();
  await expect
    .poll(async () => (await documentsOf('users_sleep_steps', { email: 'employee@demo.test' })).length)
    .toBeGreaterThan(4);
});

test('a learning plan shows a lesson in each summary, and pays its coins with the last one', async ({ page }) => {
  const [manager, visit] = ['manager@demo.test', { as: 'manager@demo.test', scene: 'spark' }];
  await signedIn(page, visit);
  const before = await coins(manager);
  await expect(page.getByText('Charging (+3 coins)')).toBeVisible();
  const read = async () => (await documentsOf('spark_class_ai', { email: manager, status: true })).length;
  for (const lesson of [4, 5]) {
    await expect.poll(read).toBe(lesson - 1);
    await signedIn(page, visit);
  }
  await expect(page.getByText('100% complete')).toBeVisible();
  await expect.poll(read).toBe(5);
  await press(page, /Claim Rewards/);
  await expect(page.getByText('Rewards Claimed!')).toBeVisible();
  await expect(page.getByRole('button', { name: `${before + 5}` })).toBeVisible();
  await expect.poll(() => coins(manager)).toBe(before + 5);
});

test('the designed check-in hand is saved, and its picture exists', async ({ page, request }) => {
  await signedIn(page, { scene: 'checkinavatar' });
  await page.getByRole('radio', { name: 'love' }).click();
  await expect(page.getByText(/Your current Super Feedback is \d+/)).toBeVisible();
  await press(page, 'GOT IT');
  await page.getByRole('radio', { name: 'peace' }).click();
  await press(page, 'CONFIRM');
  const hand = () => valueAt<{ gesture: string; smrect: string } | null>('users/employee@demo||test/checkin_hand');
  await expect.poll(async () => (await hand())?.gesture).toBe('peace');
  const picture = await request.get((await hand())!.smrect);
  expect(picture.headers()['content-type']).toBe('image/png');
});
