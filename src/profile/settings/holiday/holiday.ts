import type { UserRecord } from '#/shared/records/userRecord';
import { dayjs } from '#/shared/time';

/** Somebody's holiday as phones and the back end read it. Both days belong to it. */
export interface StoredHoliday {
  startdate: string;
  enddate: string;
  email: string;
  company: string;
  /** The team's feedback goes to the manager meanwhile. */
  redirect_feedback: boolean;
  manager_firstname: string;
}

/** The holiday that the profile's parts share in `dateRange` of the store; the days are empty without one. */
export interface Holiday {
  startDate: string;
  endDate: string;
  redirect_feedback: boolean;
  /** Empty for those who have nobody to send the team's feedback to. */
  manager_firstname: string;
}

/** "March 05", in every language. */
export const getDateFormatted = (day: string): string => dayjs(day).format('MMMM DD');

export const noHoliday = { startDate: '', endDate: '', redirect_feedback: false };

/** A holiday shows until its last day has passed. */
export function holidayOf(stored: StoredHoliday | null, manager: UserRecord | null, today: string): Holiday {
  const manager_firstname = manager && !manager.placeholder ? (manager.firstname ?? '') : '';
  if (!stored || today > stored.enddate) return { ...noHoliday, manager_firstname };
  const { startdate, enddate, redirect_feedback } = stored;
  return { startDate: startdate, endDate: enddate, redirect_feedback, manager_firstname };
}
