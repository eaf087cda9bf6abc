import type { CoreValue } from '#/shared/company';
import { currentUser } from '#/shared/user';
import { sendThanks } from '../sendThanks';

interface Award {
  user?: string;
  medal: readonly string[];
  reason: string;
  hashtag: readonly CoreValue[];
}

/** Where an award waits while it is chosen and written. */
export const draft = { about: 'medal' };

/** Ends when the cloud has it. */
export async function awardMedals(award: Award): Promise<void> {
  const request = { sender: currentUser()?.email, ...award };
  await sendThanks({
    about: JSON.stringify(request),
    values: (key) => ({ [`leadership/${key}`]: request }),
  });
}
