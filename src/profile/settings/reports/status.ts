import { numberOr } from '#/shared/records/numberOr';
import type { UserRecord } from '#/shared/records/userRecord';
import { signal } from '#/shared/style/palette';
import { dayjs, zoneOf } from '#/shared/time';

export interface ReportStatus {
  color: string;
  /** When the person was last active, or what they still have to do. */
  text: string;
}

const INACTIVE_DAYS = 30;

const units = [
  ['year', 365 * 86_400],
  ['month', 30 * 86_400],
  ['day', 86_400],
  ['hour', 3600],
  ['min', 60],
  ['second', 1],
] as const;

/** Returns "3 hours ago", "1 day ago" or "0 seconds ago". */
export function timeSince(moment: Date, now: Date): string {
  const seconds = Math.max(0, Math.floor((now.getTime() - moment.getTime()) / 1000));
  const [unit, length] = units.find(([, length]) => seconds >= length) ?? ['second', 1];
  const count = Math.floor(seconds / length);
  return `${count} ${unit}${count === 1 ? '' : 's'} ago`;
}

/** Returns whether a direct report uses the app. `created` is the text for those who have no invitation yet. */
export function getDirectStatus(
  { tutorial, updated, invited, createdatetime, timezone }: UserRecord,
  created = 'Pending first login',
  now = new Date(),
): ReportStatus {
  if (tutorial === 'Y') {
    if (dayjs(now).diff(dayjs(updated).startOf('day'), 'day', true) > INACTIVE_DAYS)
      return { color: signal.amber, text: `Last seen ${dayjs(updated).format('MMM D, YYYY')}` };
    const seen = dayjs
      .utc(updated)
      .subtract(zoneOf(numberOr(undefined, timezone)), 'hour')
      .toDate();
    return { color: signal.green, text: `Last seen ${timeSince(seen, now)}` };
  }
  if (invited) return { color: signal.red, text: 'Pending first login' };
  return { color: signal.red, text: createdatetime ? created : '' };
}
