import type { UserRow } from '#/app/models';
import { findDocuments } from '#/shared/records/documents';
import { daysPath, type RunningDay } from '#/shared/running/records';
import type { Refusal } from '#/shared/running/refusal';
import { sendBoost } from '#/shared/running/sendBoost';
import { swapCandidates } from '#/shared/running/targets';
import { addDays, deviceDay } from '#/shared/time';
import { timeFor } from '#/shared/time/written';
import { houseColour } from '../race/place';

/** Swaps with somebody drawn from all whom a Swap can reach, on the day that it is where they are. */
export async function swap(
  { email, company, house_id }: UserRow,
  avatar: string,
): Promise<Refusal | 'nobody' | undefined> {
  const days = await findDocuments<RunningDay>(daysPath, {
    where: [
      ['company', '==', company],
      ['date', 'in', [-1, 0, 1].map((days) => addDays(deviceDay(), days))],
    ],
  });
  const open = swapCandidates(
    days.map(({ data }) => data).filter((day) => day.date === timeFor(day.email).slice(0, 10)),
    email,
    houseColour(house_id),
  );
  while (open.length > 0) {
    const [drawn] = open.splice(Math.floor(Math.random() * open.length), 1);
    const refusal = await sendBoost({ email, avatar, target: drawn?.email });
    // Somebody else was quicker: the next one, then.
    if (refusal !== 'target') return refusal;
  }
  return 'nobody';
}
