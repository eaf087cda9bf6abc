import { expect } from '@playwright/test';
import type { SceneKey } from '../../src/app/router/scenes';
import { propsOf, viewerOf } from '../scenes';
import { company, open, test } from '../support';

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
