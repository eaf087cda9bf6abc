import { test } from '@playwright/test';
import { openPush, showsScene, signedIn } from '../support';

test('back leads from an opened notification to the scene below it', async ({ page }) => {
  await signedIn(page, { scene: 'quizend' });
  await openPush('employee@demo.test', { type: 'reward' });
  await showsScene(page, 'myrewards2');
  await page.goBack();
  await showsScene(page, 'quizend');
});

test('a notification that starts the day waits until the splash has made way', async ({ page }) => {
  await signedIn(page);
  await showsScene(page, 'secondsplash2');
  await openPush('employee@demo.test', { type: 'reward' });
  await showsScene(page, 'myrewards2');
  await page.goBack();
  await showsScene(page, 'questions');
});
