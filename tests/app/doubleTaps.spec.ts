import { expect, test } from '@playwright/test';
import { showsScene, signedIn } from '../support';

test('two quick taps open a scene once', async ({ page }) => {
  await signedIn(page, { scene: 'questions', props: { page: 0 } });
  await page.getByLabel(/ coins, /).dblclick();
  await showsScene(page, 'myrewards2');
  await page.goBack();
  await showsScene(page, 'questions');
});

test('two quick taps close one scene, and press nothing in the one below', async ({ page }) => {
  await signedIn(page, { scene: 'searchprofile' });
  await page.getByRole('button', { name: 'Back', exact: true }).dblclick();
  await showsScene(page, 'quizend');
  await page.waitForTimeout(500);
  await showsScene(page, 'quizend');
});

test('two quick taps send an answer, and press nothing below it', async ({ page }) => {
  await page.setViewportSize({ width: 360, height: 640 });
  await signedIn(page, { scene: 'quizend' });
  await page.getByRole('button', { name: 'Answer Daniel H' }).click();
  await page.getByPlaceholder('Share your thoughts').fill('Much better, thanks for asking!');
  const send = page.getByText('SHARE FEEDBACK');
  const { x, y, width } = (await send.boundingBox())!;
  // Taps from inside the page, because on a busy machine one from here would come too late.
  const tappedBelow = page.evaluate(
    ([left, top]) =>
      new Promise<void>((resolve) => {
        const tap = () => {
          if (document.querySelector('[role=dialog]')) return void requestAnimationFrame(tap);
          (document.elementFromPoint(left, top) as HTMLElement | null)?.click();
          resolve();
        };
        tap();
      }),
    [x + width / 2, y + 10] as const,
  );
  await send.click();
  await tappedBelow;
  // The entrance to the village fades in first.
  await page.waitForTimeout(1000);
  await showsScene(page, 'quizend');
  await expect(page.getByRole('button', { name: 'Gift Shop' })).toHaveCount(0);
});
