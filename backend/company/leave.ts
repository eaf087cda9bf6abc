import type { Cloud, Fields } from './feature';
import { dayOf } from './records';

/** The holiday that somebody has on a day. Both its first and its last day belong to it. */
export function leaveOf(cloud: Cloud, email: string, day: string): Fields | null {
  const leave = cloud.document(`holiday_users/${email}`);
  return leave && leave.startdate <= day && day <= leave.enddate ? leave : null;
}

/** Nobody asks those anything who are on holiday where they live. */
export const isAway = (cloud: Cloud, user: Fields): boolean => leaveOf(cloud, user.email, dayOf(cloud, user)) !== null;
