import { test } from '@playwright/test';
import { showsScene, signedIn } from '../support';

test('two quick taps open a scene once', async ({ page }) => {
  await signedIn(page, { scene: 'questions', props: { page: 0 } });
  await page.getByLabel(/ coins, /).dblclick();
  await showsScene(page, 'myrewards2');
  await page.goBack();
  await showsScene(page, 'questions');
});

test('two quick taps close one scene, and open nothing in the one below', async ({ page }) => {
  await signedIn(page, { scene: 'searchprofile' });
  await page.getByRole('button', { name: 'Back', exact: true }).dblclick();
  await showsScene(page, 'quizend');
  await page.waitForTimeout(500);
  await showsScene(page, 'quizend');
});
