import { expect } from '@playwright/test';
import type { SceneKey } from '../../src/app/router/scenes';
import { propsOf, viewerOf } from '../scenes';
import { blockFirestore, company, documentOf, documentsOf, open, press, signedIn, test } from '../support';

/** Scenes with a control at the bottom, and its name. */
const bottomControls: [SceneKey, string][] = [
  ['universitycreateclass', 'CREATE SESSION'],
  ['university', 'New session'],
  ['coinrecipients', 'NEXT'],
  ['quizend', 'Enter Brevola Village'],
  ['rewarddetails', 'Mark as used'],
  ['giftshop', 'Visit My Rewards'],
  ['myrewards2', 'Visit the Gift Shop'],
];

test('the offline message covers no button', async ({ page, context }) => {
  test.slow();
  for (const [scene, name] of bottomControls) {
    await open(page, { scene, as: viewerOf(scene), home: 'N', props: await propsOf(scene, company()) });
    const control = page.getByLabel(name).or(page.getByRole('button', { name })).first();
    await expect(control).toBeVisible();
    await context.setOffline(true);
    await expect(page.getByRole('status').getByText('Retrying...')).toBeVisible();
    await control.click({ trial: true });
    await context.setOffline(false);
  }
});

test('an unsent comment is sent after a restart, also if the Firebase SDK fails to load at first', async ({ page }) => {
  const post = await documentOf('townhall', { title: 'What should we stop doing?' });
  await signedIn(page, { scene: 'topicView', props: { data: post } });
  const comment = page.getByLabel('Comment here...');
  await expect(comment).toBeEditable();
  await blockFirestore(page);
  await comment.fill('Sent from the train');
  await press(page, 'Send');
  await expect(comment).toHaveValue('');
  await page.unrouteAll();
  // Several parts of the app load the SDK at the start.
  await page.route('**/sdk-*.js', (route) => route.abort(), { times: 5 });
  await page.reload();
  const sent = () => documentsOf(`townhall/${post.id}/comments`, { value: 'Sent from the train' });
  await expect.poll(sent, { timeout: 40_000 }).toHaveLength(1);
});
