import { readConfig, saveConfig } from '#/app/models/config';
import { open } from '#/app/router';
import { store } from '#/app/store';
import { setGuideProfile } from '#/shared/actions';
import { currentUser } from '#/shared/user';
import { countUse } from '#/shared/user/countUse';

const TAPPED_MORE = 1;
const TAPPED_PICTURE = 2;

/** Opens the user's profile as colleagues see it. From then on the hint that points to it stays hidden. */
export function openProfileView(): void {
  const user = currentUser();
  if (!user) return;
  saveConfig('profileTooltip', { value: TAPPED_PICTURE });
  store.dispatch(setGuideProfile(false));
  open('profileview', { email: user.email });
}

export function openMyProfile(): void {
  countUse('MyProfile');
  if (!readConfig('profileTooltip')) saveConfig('profileTooltip', { value: TAPPED_MORE });
  open('myprofile');
}

export function openMyRewards(): void {
  countUse('MyReward');
  open('myrewards2');
}
