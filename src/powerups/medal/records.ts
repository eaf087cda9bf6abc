import type { CoreValue } from '#/shared/company';
import { currentUser } from '#/shared/user';
import { sendThanks } from '../sendThanks';

interface Award {
  user?: string;
  medal: readonly string[];
  reason: string;
  hashtag: readonly CoreValue[];
}

/** Draft key of the form. */
export const draft = { about: 'medal' };

/** Sends the award. Resolves when the server has stored it. */
export async function awardMedals(award: Award): Promise<void> {
  const request = { sender: currentUser()?.email, ...award };
  await sendThanks({
    about: JSON.stringify(request),
    values: (key) => ({ [`leadership/${key}`]: request }),
  });
}
