import { open } from '#/app/router';
import { analytics } from '#/shared/device/analytics';
import { currentUser } from '#/shared/user';

/** Where the card is shown. It is also the name of the analytics event. */
export type Place = 'ActivityFeed' | 'ProfileUpdates';

/** Opens the profile of a person whom a card names, and reports the tap to analytics. */
export function openProfileReaction(email: string | undefined, place: Place = 'ActivityFeed'): void {
  if (!email) return;
  const user = currentUser();
  analytics.event(place, { company: user?.company, user: user?.email, profile: email, page: 'Profile' });
  open('profileview', { email });
}
