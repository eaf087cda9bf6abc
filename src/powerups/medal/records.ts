import type { CoreValue } from '#/shared/company';
import { pushValue } from '#/shared/records/database';
import { currentUser } from '#/shared/user';

interface Award {
  user?: string;
  medal: readonly string[];
  reason: string;
  hashtag: readonly CoreValue[];
}

/** Ends when the cloud has it. */
export async function awardMedals(award: Award): Promise<void> {
  const { written } = await pushValue('leadership', { sender: currentUser()?.email, ...award });
  await written;
}
