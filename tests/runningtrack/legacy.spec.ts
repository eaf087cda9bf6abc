import { expect } from '@playwright/test';
import { press, showsScene, test } from '../support';
import { enterTrack, untilTime } from './enterTrack';

test.use({ timezoneId: 'Asia/Bangkok' });

const older = 'runningtrackbooster';

test('on the older track a runner uses a booster for themselves, and another one on a colleague', async ({
  page: emma,
  otherPhone,
}) => {
  const now = await untilTime('01:00');
  await enterTrack(emma, 'employee@demo.test', now, older);
  await emma.getByText('Today’s Distance').click();
  await press(emma, 'BOOST!');
  await expect(emma.getByText(/^Need for Speed \(/)).toBeVisible();
  // The tap may have scrolled the page, whose header then only has the close button.
  await emma.mouse.wheel(0, -1000);
  await press(emma, 'Add runners');
  await showsScene(emma, 'addrunnersfollow');
  await press(emma, 'Back');
  await showsScene(emma, older);

  const daniel = await otherPhone();
  await enterTrack(daniel, 'manager@demo.test', now, older);
  await press(daniel, 'Your avatar');
  const picker = daniel.getByRole('dialog');
  while (!(await picker.getByText('Stun', { exact: true }).isVisible())) await press(daniel, 'Next avatar');
  await press(daniel, 'SELECT');
  await daniel.getByText('Today’s Distance').click();
  await press(daniel, 'BOOST!');
  await daniel.getByPlaceholder('Select Runner').fill('emm');
  // On the track, the button has only her name, in the search also her booster.
  await daniel.getByRole('button', { name: /^Emma Lindley ./ }).click();
  await press(daniel, 'SELECT');
  await expect(daniel.getByText('You stunned @Emma L')).toBeVisible();
  await expect(emma.getByText('Stunned by @Daniel H')).toBeVisible();
});
