import { whenOnline } from '#/shared/device/connection';
import type { Stored } from '#/shared/records/database';
import { pause, revive } from '#/shared/records/line';
import { takeOff } from '#/shared/scene/takeOff';
import { userTime } from '#/shared/time';
import { currentUser } from '#/shared/user';
import { inTime, WAIT_SECONDS, within } from '#/shared/within';
import { drafts } from '#/shared/writing/drafts';
import { closeDocument } from './records';

const SHORTEST_WAIT = 3000;
const LONGEST_WAIT = 10_000;

const closed = new Set<string>();

/** Whether this phone has dealt with the question, even if the cloud does not know yet. */
export const isClosedHere = (key: string): boolean => closed.has(key);

/** Goes on until the cloud has answered, for as long as the user stays signed in. */
async function deliver(key: string, fields: Stored, email: string): Promise<boolean> {
  await takeOff();
  for (let wait = SHORTEST_WAIT; currentUser()?.email === email; wait = Math.min(2 * wait, LONGEST_WAIT)) {
    const next = Date.now() + wait;
    try {
      const closedHere = await within(LONGEST_WAIT / 1000, () => closeDocument(key, fields));
      drafts.forget(key);
      revive();
      return closedHere;
    } catch (error) {
      console.warn('An answer waits for the cloud', error);
      await pause(next - Date.now());
      await whenOnline();
    }
  }
  // Whoever signed out before the cloud had it is asked again.
  closed.delete(key);
  return false;
}

/**
 * Closes a question without an answer or, given fields, with these. Tells within 5 s whether that has happened here and
 * now; `whenClosed` runs once it has, however late, unless somebody closed the question before.
 */
export async function closeQuestion(
  { key }: { key: string },
  answer?: Stored,
  whenClosed?: () => void,
): Promise<boolean> {
  const user = currentUser();
  if (!user) return false;
  closed.add(key);
  const fields = answer && { ...answer, version: 'new', updated: userTime(user.timezone) };
  const delivered = deliver(key, fields ?? {}, user.email);
  void delivered.then((closedHere) => closedHere && whenClosed?.());
  return (await inTime(WAIT_SECONDS, delivered)) ?? false;
}
