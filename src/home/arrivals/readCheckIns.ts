import { deviceKeys } from '#/shared/device/keys';
import { inBackground } from '#/shared/inBackground';
import { readUser } from '#/shared/records/user';
import type { UserRecord } from '#/shared/records/userRecord';
import { userTime } from '#/shared/time';
import { currentUser } from '#/shared/user';
import { readPeers } from '../feed/records';
import { type CheckedIn, getDataCheckIn, inUserTimezone, noticeEntryOf, othersEntry } from './checkIns';
import { readTodaysCheckIns } from './records';

/** "HHmmss". On the first visit only later check-ins count as new. */
const FIRST_VISIT = '100000';

/**
 * Returns who has checked in since the last visit. Right after the user's own check-in that is everyone of today, with
 * the user first. Returns nothing if the scene has closed; the next visit then reports them.
 */
export async function readCheckIns(own: UserRecord, isWanted: () => boolean): Promise<CheckedIn[]> {
  const user = currentUser();
  if (!user) return [];
  const [checkIns, peers, lastVisit] = await Promise.all([
    readTodaysCheckIns(user),
    readPeers(user.email),
    deviceKeys.read('checkin').catch(() => null),
  ]);
  const hasCheckedIn = lastVisit === 'Y';
  const after = hasCheckedIn ? '' : lastVisit || FIRST_VISIT;
  const today = inUserTimezone(user.timezone, checkIns);
  const { friends, othersLength } = getDataCheckIn(today, user.email, peers ?? [], after);
  const records = (await Promise.all(friends.map(({ email }) => readUser(email)))).filter((one) => one !== null);
  if (!isWanted()) return [];
  const saving = deviceKeys.save('checkin', userTime(user.timezone).slice(11).replaceAll(':', ''));
  inBackground(saving, 'The same check-ins will be shown again');
  return [
    ...(hasCheckedIn ? [noticeEntryOf(own, true)] : []),
    ...records.map((one) => noticeEntryOf(one, false)),
    ...(othersLength > 0 ? [othersEntry(othersLength)] : []),
  ];
}
