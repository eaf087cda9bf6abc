import type { AnsweredDays } from './answeredDays';
import { emailKey } from './records';

/** What the back end stores about a user's days. Days are "YYYY-MM-DD", months "YYYY-MM". */
export interface CheckInState {
  /** The latest day for which `beginDay` has run. */
  begun?: string;
  /** The latest day with questions, and the number of days with questions so far. */
  day?: string;
  count?: number;
  /** Document id of the latest question that asks for reviewers. */
  peers?: string;
  /** The month of the latest question for a private note to the manager. */
  note?: string;
  answered?: AnsweredDays;
  /** Number of open questions answered, by day. */
  written?: Record<string, number>;
  /** The Monday of the latest week in which the user answered all open questions. */
  perfectFeedback?: string;
}

export const checkInStatePath = (email: string) => `days/${emailKey(email)}`;
