import { test } from '@playwright/test';
import { showsScene, signedIn } from '../support';

test('two quick taps open a scene once', async ({ page }) => {
  await signedIn(page, { scene: 'questions', props: { page: 0 } });
  await page.getByLabel(/ coins, /).dblclick();
  await showsScene(page, 'myrewards2');
  await page.goBack();
  await showsScene(page, 'questions');
});
