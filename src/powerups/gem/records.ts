import type { CoreValue } from '#/shared/company';
import { updateRequest } from '#/shared/records/user';
import { currentUser } from '#/shared/user';
import { give } from '../give';
import { keepTone, type Rated } from '../keepTone';

export interface Gem extends Partial<Rated> {
  /** Address of who gets it. */
  email: string;
  reason: string;
  values: readonly CoreValue[];
}

/** A gem for each of these people, in one request. */
export async function sendGems(gems: readonly Gem[]): Promise<void> {
  for (const { email, toneAnalyse, effort = 0, rating = '' } of gems)
    if (toneAnalyse) keepTone('sendgems', { toneAnalyse, effort, rating }, email);
  const request = {
    'powerup/onegem': 0,
    'usersend/onegem/user': gems.map(({ email }) => email),
    'usersend/onegem/reason': gems.map(({ reason }) => reason),
    'usersend/onegem/hashtag': gems.map(({ values }) => values),
  };
  const giver = currentUser()?.email ?? '';
  await give({ about: JSON.stringify(request), values: (key) => updateRequest(giver, key, 'onegem', request) });
}
