import { inTransaction } from '#/shared/records/documents';
import { type Runner, runnerPath } from '#/shared/running/records';
import { spent } from '#/shared/running/state';
import { deviceTime } from '#/shared/time';

/** Clears what boosters did on other days, by what the cloud holds now: a mark that arrives meanwhile stays. */
export const clearSpent = (email: string): Promise<void> =>
  inTransaction(async ({ read, update }) => {
    const runner = await read<Runner>(runnerPath(email));
    const cleared = runner && spent(runner, deviceTime());
    if (cleared) update(runnerPath(email), cleared);
  });
