import { expect, test } from '@playwright/test';
import {
  blockFirestore,
  dismiss,
  documentOf,
  documentsOf,
  open,
  press,
  showsScene,
  signedIn,
  valueAt,
} from '../support';

const emma = 'employee@demo.test';
const photo = 'src/images/login_character.png';

test('a new photo is shown to colleagues, and logging out deletes all data on the phone', async ({ page }) => {
  await signedIn(page, { scene: 'myprofile' });
  await page.getByRole('button', { name: 'Profile options' }).click();
  const chooser = page.waitForEvent('filechooser');
  await page.getByText('Choose from Library').click();
  await (await chooser).setFiles(photo);
  const picture = async () => (await valueAt<{ profilepic: string }>('users/employee@demo||test')).profilepic;
  await expect.poll(picture).toContain(encodeURIComponent(`images/profiles/${emma}.jpg`));
  const address = await picture();
  const shown = page.locator(`img[src="${address}"]`).filter({ visible: true });
  await expect(shown.first()).toBeVisible();

  await page.getByRole('button', { name: 'Profile options' }).click();
  await page.getByText('Log out').click();
  await showsScene(page, 'login');
  const kept = await page.evaluate(() => JSON.stringify(localStorage));
  expect(kept).not.toContain(emma);

  await open(page, { as: 'manager@demo.test', scene: 'searchprofile' });
  await page.getByPlaceholder('Search by name or team').click();
  await page.keyboard.type('emma lind ');
  await expect(shown).toHaveCount(1);
  const found = page.getByRole('button', { name: /^Emma Lindley/ });
  await found.click();
  await showsScene(page, 'profileview');
  await page.goBack();
  await page.getByLabel('Clear').click();
  await expect(page.getByRole('heading', { name: 'RECENT' })).toBeVisible();
  await page.getByLabel('Remove Emma Lindley').click();
  await expect(found).toHaveCount(0);
});

test('logging out waits for a comment that is still on its way', async ({ page }) => {
  const post = await documentOf('townhall', { title: 'What should we stop doing?' });
  await signedIn(page, { scene: 'topicView', props: { data: post } });
  const comment = page.getByLabel('Comment here...');
  await expect(comment).toBeEditable();
  const reconnect = await blockFirestore(page);
  await comment.fill('Sent from the lift');
  await press(page, 'Send');
  await page.goBack();
  await press(page, /^My profile/);
  await page.getByRole('button', { name: 'Profile options' }).click();
  await page.getByText('Log out').click();
  await expect(page.getByRole('button', { name: 'Log out anyway' })).toBeVisible();
  await reconnect();
  await showsScene(page, 'login');
  expect(await documentsOf(`townhall/${post.id}/comments`, { value: 'Sent from the lift' })).toHaveLength(1);
});

test('a reaction to an activity is stored in its card, and activities are shown offline too', async ({ page }) => {
  await signedIn(page, { scene: 'myprofile', props: { sparknotiIos: true } });
  const thanks = page.getByText('from Ploy W for').filter({ visible: true });
  await thanks.click();
  await page
    .getByRole('dialog')
    .getByRole('button', { name: /^React to / })
    .click();
  const reactions = async () => {
    const [card] = await documentsOf('here_point', { send_to_email: emma, sender_email: 'thai@demo.test', point: 3 });
    return JSON.stringify(card?.congratulations);
  };
  await expect.poll(reactions).toContain(emma);
  await dismiss(page.getByRole('dialog'));

  await page.getByLabel('Filter', { exact: true }).click();
  await page.getByRole('dialog').getByText('Gems').click();
  await page.getByRole('dialog').getByText('FILTER', { exact: true }).click();
  await expect(page.getByText('Filter On')).toBeVisible();
  await expect(thanks).toHaveCount(0);
  await expect(page.getByText('You got +1 gem').filter({ visible: true }).first()).toBeVisible();

  await page.route(/google\.firestore/, (route) => route.abort());
  await page.getByRole('button', { name: 'Back', exact: true }).click();
  await page.getByRole('button', { name: 'My profile' }).click();
  await page.getByText('ACTIVITY', { exact: true }).click();
  await expect(thanks).toBeVisible();
});
