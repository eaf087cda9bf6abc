import { expect } from '@playwright/test';
import { documentsOf, longPressAndChoose, mail, scrollTo, showsScene, signedIn, test, valueAt } from '../support';
import { button, openCard, reactButton, reason, reportCard } from './openCard';

test('two users react to the same card and see each other’s reactions', async ({ page, otherPhone }) => {
  const other = await otherPhone();
  await openCard(page, 'employee@demo.test');
  await openCard(other, 'manager@demo.test');

  await reactButton(page).click();
  await longPressAndChoose(reactButton(other), button(other, 'Love'));
  await expect(other.getByText('Daniel H reacts with Love')).toBeVisible();
  await expect(other.getByText('Emma L reacts with Congrats!')).toBeVisible();

  const [card] = await documentsOf('here_point', { reason });
  const reactions = expect.arrayContaining([
    expect.objectContaining({ email: 'employee@demo.test', type: 'congratulation' }),
    expect.objectContaining({ email: 'manager@demo.test', type: 'love' }),
  ]);
  expect(card).toMatchObject({ congratulations: reactions });

  await other.getByText('Emma L reacts with Congrats!').click();
  await showsScene(other, 'profileview');
  await expect(other.getByText('pull down to close')).toBeHidden();
  await other.goBack();
  await expect(other.getByText('Emma L reacts with Congrats!')).toBeVisible();
});

test('a translation is stored in the card for later readers', async ({ page }) => {
  await signedIn(page, { scene: 'quizend' });
  const card = page.getByText('ช่วยดูไฟล์งานให้');
  await scrollTo(card);
  await card.click();
  await page.getByText('Translate', { exact: true }).click();
  await expect(page.getByText('looking over my file before it went to the customer')).toBeVisible();
  const translated = async () => (await documentsOf('here_point', { detectlang: 'th' }))[0]?.reason_language;
  await expect.poll(translated).toEqual({ en: expect.stringContaining('looking over my file') });
  await page.getByText('Hide Translation').click();
  await expect(page.getByText('looking over my file')).toBeHidden();
});

test('a reported card disappears for everyone, and its author is notified', async ({ page, otherPhone }) => {
  await openCard(page, 'admin@demo.test');
  await reportCard(page);
  await expect(page.getByText('pull down to close')).toBeHidden();
  await expect(page.getByText(reason)).toBeHidden();

  expect((await mail('admin@demo.test')).text).toContain(reason);
  expect(await valueAt('users/employee@demo||test/persistent_noti')).toContain('removed from the feed');
  const other = await otherPhone();
  await signedIn(other, { as: 'manager@demo.test', scene: 'quizend' });
  await scrollTo(other.getByText('showing my team how your shared list works'));
  await expect(other.getByText(reason)).toBeHidden();
});
