import type { CoreValue } from '#/shared/company';
import { updateRequestValues } from '#/shared/records/user';
import { currentUser } from '#/shared/user';
import type { DraftKey } from '#/shared/writing/drafts';
import { type Rated, saveThanksTone } from '../saveThanksTone';
import { sendThanks } from '../sendThanks';

export interface Gem extends Partial<Rated> {
  /** The receiver's e-mail address. */
  email: string;
  reason: string;
  values: readonly CoreValue[];
}

/** Draft key of the reason for a person. */
export const draftOf = (email: string): DraftKey => ({ about: `gem/${email}` });

/** Sends a gem to each of these people, in one request. */
export async function sendGems(gems: readonly Gem[]): Promise<void> {
  for (const { email, toneAnalyse, effort = 0, rating = '' } of gems)
    if (toneAnalyse) saveThanksTone('sendgems', { toneAnalyse, effort, rating }, email);
  const request = {
    'powerup/onegem': 0,
    'usersend/onegem/user': gems.map(({ email }) => email),
    'usersend/onegem/reason': gems.map(({ reason }) => reason),
    'usersend/onegem/hashtag': gems.map(({ values }) => values),
  };
  const giver = currentUser()?.email ?? '';
  await sendThanks({
    about: JSON.stringify(request),
    values: (key) => updateRequestValues(giver, key, 'onegem', request),
  });
}
