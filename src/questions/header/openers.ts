import { setGuideProfile } from '#/app/actions';
import { models } from '#/app/models';
import { readConfig, saveConfig } from '#/app/models/config';
import { open } from '#/app/router';
import { store } from '#/app/store';
import { analytics } from '#/shared/device/analytics';

const TAPPED_MORE = 1;
const TAPPED_PICTURE = 2;

function count(name: 'MyProfile' | 'MyReward'): void {
  const user = models.user();
  analytics.event(name, { company: user?.company, user: user?.email, page: name });
}

/** How others see the user. Whoever found it needs no hint to it any more. */
export function openProfileView(): void {
  const user = models.user();
  if (!user) return;
  saveConfig('profileTooltip', { value: TAPPED_PICTURE });
  store.dispatch(setGuideProfile(false));
  open('profileview', { email: user.email });
}

export function openMyProfile(): void {
  count('MyProfile');
  if (!readConfig('profileTooltip')) saveConfig('profileTooltip', { value: TAPPED_MORE });
  open('myprofile');
}

export function openMyRewards(): void {
  count('MyReward');
  open('myrewards2');
}
