import { open } from '#/app/router';
import { analytics } from '#/shared/device/analytics';
import { currentUser } from '#/shared/user';

/** Where cards are read, as the figures about the app's use name it. */
export type Place = 'ActivityFeed' | 'ProfileUpdates';

/** Opens the profile of somebody whom a card names. */
export function openProfileReaction(email: string | undefined, place: Place = 'ActivityFeed'): void {
  if (!email) return;
  const user = currentUser();
  analytics.event(place, { company: user?.company, user: user?.email, profile: email, page: 'Profile' });
  open('profileview', { email });
}
