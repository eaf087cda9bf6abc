import { deviceKeys } from '#/shared/device/keys';
import { inBackground } from '#/shared/inBackground';
import { readUser } from '#/shared/records/user';
import type { UserRecord } from '#/shared/records/userRecord';
import { userTime } from '#/shared/time';
import { currentUser } from '#/shared/user';
import { readPeers } from '../feed/records';
import { type CheckedIn, getDataCheckIn, inUserTimezone, noticeEntryOf, othersEntry } from './checkIns';
import { readTodaysCheckIns } from './records';

/** Who came earlier is no news for somebody who has not looked before. */
const FIRST_LOOK = '100000';

/**
 * Who has checked in since the last look; right after the user's own check-in, all of today with the user first. Nobody,
 * and the next look tells of them, where the user has left meanwhile.
 */
export async function readCheckIns(own: UserRecord, isWanted: () => boolean): Promise<CheckedIn[]> {
  const user = currentUser();
  if (!user) return [];
  const [checkIns, peers, lastLook] = await Promise.all([
    readTodaysCheckIns(user),
    readPeers(user.email),
    deviceKeys.read('checkin').catch(() => null),
  ]);
  const hasCheckedIn = lastLook === 'Y';
  const after = hasCheckedIn ? '' : lastLook || FIRST_LOOK;
  const today = inUserTimezone(user.timezone, checkIns);
  const { friends, othersLength } = getDataCheckIn(today, user.email, peers ?? [], after);
  const records = (await Promise.all(friends.map(({ email }) => readUser(email)))).filter((one) => one !== null);
  if (!isWanted()) return [];
  const look = deviceKeys.save('checkin', userTime(user.timezone).slice(11).replaceAll(':', ''));
  inBackground(look, 'The same check-ins will be told again');
  return [
    ...(hasCheckedIn ? [noticeEntryOf(own, true)] : []),
    ...records.map((one) => noticeEntryOf(one, false)),
    ...(othersLength > 0 ? [othersEntry(othersLength)] : []),
  ];
}
