import { expect, test } from '@playwright/test';
import { openPush, press, showsScene, signedIn } from '../support';

test('back returns from an opened notification to the scene below it', async ({ page }) => {
  await signedIn(page, { scene: 'quizend' });
  await openPush('employee@demo.test', { type: 'reward' });
  await showsScene(page, 'myrewards2');
  await page.goBack();
  await showsScene(page, 'quizend');
});

test('a notification opened during the start waits for the end of the splash', async ({ page }) => {
  await signedIn(page);
  await showsScene(page, 'secondsplash2');
  await openPush('employee@demo.test', { type: 'reward' });
  await showsScene(page, 'myrewards2');
  await page.goBack();
  await showsScene(page, 'questions');
});

test('a message opens above a form, and back returns to its text', async ({ page }) => {
  await signedIn(page, { scene: 'topicCreate' });
  const title = page.getByLabel('Title of Topic');
  await title.fill('Half a thought');
  await openPush('employee@demo.test', { type: 'openmessage', user: 'thai@demo.test' });
  await showsScene(page, 'myprofile');
  await page.goBack();
  await showsScene(page, 'topicCreate');
  await expect(title).toHaveValue('Half a thought');
});

test('back closes an open menu first', async ({ page }) => {
  await signedIn(page, { scene: 'townHallMain' });
  for (const step of ['GO ON', 'SHOW ME HOW', 'GOT IT', 'New post']) await press(page, step);
  await expect(page.getByText('New Poll')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('New Poll')).toHaveCount(0);
  await showsScene(page, 'townHallMain');
});

test('back from the rewards leads home after a visit from the gift shop', async ({ page }) => {
  await signedIn(page, { scene: 'giftshop' });
  await page.getByText('My Rewards').click();
  await showsScene(page, 'myrewards2replace');
  await page.goBack();
  await showsScene(page, 'quizend');
});
