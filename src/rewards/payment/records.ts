import { inBackground } from '#/shared/inBackground';
import { changeValue, newKey, pushValue, type Stored, setValue } from '#/shared/records/database';
import { inTransaction, newDocumentId, readDocument } from '#/shared/records/documents';
import { numberOr } from '#/shared/records/numberOr';
import { inTime, within } from '#/shared/within';
import { type Entry, entryPath } from '../records';
import { left } from './price';

const SECONDS = 10;
const SECONDS_TO_MAKE_SURE = 5;

/**
 * Writes the documents together, or none of them, also later. Where the first one is there already, they all are.
 * Returns whether this was the time that wrote them.
 */
async function writeOnce(documents: Readonly<Record<string, Stored>>): Promise<boolean> {
  const paths = Object.keys(documents);
  const first = paths[0] ?? '';
  try {
    return await within(SECONDS, (request) =>
      inTransaction(async ({ read, set }) => {
        if (request.aborted) throw new Error('It was given up');
        if (await read(first)) return false;
        for (const path of paths) set(path, documents[path] ?? {});
        return true;
      }),
    );
  } catch (error) {
    // The answer may be what was lost, not the request.
    if (!(await inTime(SECONDS_TO_MAKE_SURE, readDocument(first)))) throw error;
    return false;
  }
}

/** The last request that seems to have failed. Tried again, it goes on under its name: it may have arrived after all. */
let unclear: { id: string; what: string } | undefined;

/** Asks the back end for a reward of the catalogue. False if it had been asked already. */
export async function requestReward(order: Stored, updated: string): Promise<boolean> {
  const what = JSON.stringify(order);
  const id = unclear?.what === what ? unclear.id : await newDocumentId('redeem_rewards_all');
  unclear = { id, what };
  const isNew = await writeOnce({ [`redeem_rewards_all/${id}`]: { ...order, updated } });
  unclear = undefined;
  return isNew;
}

/** Asks the back end for a present. Both people find it in their lists: the receiver, and whoever gave it. */
export async function requestGift(gift: Stored & { user: string; send_to: string }): Promise<boolean> {
  const key = await newKey('redeem_rewards');
  const copy = { ...gift, redeem_rewards_id: key };
  const isNew = await writeOnce({
    [`redeem_rewards/${key}`]: { ...copy, email: gift.send_to },
    [`redeem_rewards/${key}-2`]: { ...copy, email: gift.user },
  });
  // From here on it is given: this goes as soon as there is a line.
  inBackground(setValue(`redeem_rewards/${key}`, gift), 'The gift was not announced');
  return isNew;
}

/** The request of the older screen. Once begun it counts as sent. */
export async function requestOldReward(order: Stored): Promise<boolean> {
  await (await pushValue('redeem_rewards', order)).written;
  return true;
}

const soldOut = 'sold out';

/** Takes one of a limited number; nobody else gets it then. */
export async function takeOne(company: string, key: string): Promise<'taken' | typeof soldOut> {
  let isGone = false;
  const taken = await changeValue<Entry>(entryPath(company, key), (entry) => {
    isGone = left(entry) < 1;
    return isGone ? undefined : { ...entry, used: numberOr(0, entry.used) + 1 };
  });
  if (!taken && !isGone) throw new Error('There is no such reward');
  return taken ? 'taken' : soldOut;
}

export const putBack = (company: string, key: string): Promise<unknown> =>
  changeValue<Entry>(entryPath(company, key), (entry) => ({
    ...entry,
    used: Math.max(0, numberOr(0, entry.used) - 1),
  }));
