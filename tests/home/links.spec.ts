import { expect, test } from '@playwright/test';
import { dataSet, press, showsScene, signedIn } from '../support';

test('the link that opened the app is followed only once', async ({ page }) => {
  // Yesterday's questions are all answered, so the app opens at home.
  await page.clock.install({ time: Date.now() - 86_400_000 });
  await signedIn(page, { scene: 'quizend' });

  await page.goto(`/message?data=${dataSet()}`);
  await showsScene(page, 'myprofilereplace');
  await page.goBack();
  await showsScene(page, 'quizend');
  await press(page, 'Check in with someone');
  await showsScene(page, 'searchprofile');
  await page.goBack();
  await showsScene(page, 'quizend');
  await page.reload();
  await showsScene(page, 'quizend');
  await expect(page.getByText('Check in with someone')).toBeVisible();
});
