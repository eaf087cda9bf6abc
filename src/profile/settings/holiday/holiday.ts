import type { UserRecord } from '#/shared/records/userRecord';
import { dayjs } from '#/shared/time';

/** A holiday in Firestore. The dates are "YYYY-MM-DD", and both belong to the holiday. */
export interface StoredHoliday {
  startdate: string;
  enddate: string;
  email: string;
  company: string;
  /** The manager receives the team's feedback during the holiday. */
  redirect_feedback: boolean;
  manager_firstname: string;
}

/** The user's holiday in the store's `dateRange`. Both dates are "YYYY-MM-DD", or empty without a holiday. */
export interface Holiday {
  startDate: string;
  endDate: string;
  redirect_feedback: boolean;
  /** Empty if the user has no manager who could receive the team's feedback. */
  manager_firstname: string;
}

/** Returns "March 05"; months are always in English. */
export const getDateFormatted = (day: string): string => dayjs(day).format('MMMM DD');

export const noHoliday = { startDate: '', endDate: '', redirect_feedback: false };

/** Returns the holiday to show, or an empty one after its last day. */
export function holidayOf(stored: StoredHoliday | null, manager: UserRecord | null, today: string): Holiday {
  const manager_firstname = manager && !manager.placeholder ? (manager.firstname ?? '') : '';
  if (!stored || today > stored.enddate) return { ...noHoliday, manager_firstname };
  const { startdate, enddate, redirect_feedback } = stored;
  return { startDate: startdate, endDate: enddate, redirect_feedback, manager_firstname };
}
