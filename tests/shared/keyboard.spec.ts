import { expect, type Locator, type Page } from '@playwright/test';
import { showsScene, signedIn, test, valueAt, yesOrNo } from '../support';

/** From where the keys stand on to a control, which must not be far. */
async function tabTo(page: Page, control: Locator): Promise<void> {
  await expect(control).toBeVisible();
  for (let stops = 0; stops < 15; stops++) {
    await page.keyboard.press('Tab');
    if (await control.evaluate((element) => element === document.activeElement)) return;
  }
  throw new Error(`No key leads to ${control}`);
}

test('a check-in is answered by keyboard alone', async ({ page }) => {
  await signedIn(page, { scene: 'questions' });
  const question = page.getByRole('heading').first();
  await expect(question).toBeFocused();
  const first = (await question.textContent()) ?? '';
  await page.keyboard.press('Tab');
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: first })).toHaveCount(0);
  await expect(question).toBeFocused();
});

test('the face of a scale is moved by keyboard', async ({ page }) => {
  await signedIn(page, { scene: 'questions', props: { ...yesOrNo, page: 5 } });
  await tabTo(page, page.getByRole('slider'));
  for (let steps = 0; steps < 7; steps++) await page.keyboard.press('ArrowRight');
  await expect(page.getByRole('slider')).toHaveAttribute('aria-valuenow', '7');
  await tabTo(page, page.getByRole('button', { name: /SUBMIT/ }));
  await page.keyboard.press('Enter');
  await showsScene(page, 'spark');
});

test('thanks are sent by keyboard alone', async ({ page }) => {
  // Colleagues of the demo spend coins by themselves, but not those whom visitors play.
  const received = () => valueAt<number>('users/admin@demo||test/coin');
  const before = await received();
  await signedIn(page, { scene: 'powerup3coins' });
  await tabTo(page, page.getByPlaceholder('Name of Recipient'));
  await page.keyboard.type('grace ell');
  await tabTo(page, page.getByRole('button', { name: 'Grace Ellwood' }));
  await page.keyboard.press('Enter');
  await tabTo(page, page.getByPlaceholder('helping with...'));
  await page.keyboard.type(
    'making a picture guide that our customers understand at once, and pass on to their friends',
  );
  const knob = page.getByRole('slider', { name: 'Slide to confirm' });
  await tabTo(page, knob);
  for (let quarters = 0; quarters < 4; quarters++) await page.keyboard.press('ArrowRight');
  await expect.poll(received).toBe(before + 3);
  await showsScene(page, 'quizend');
  await expect(page.locator('body')).not.toBeFocused();
});
