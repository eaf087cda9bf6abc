import type { AnsweredDays } from './answeredDays';
import type { Cloud, Fields } from './feature';
import { emailKey } from './records';

/** The points that a user has earned in a skill with anonymous answers. */
interface AnonymousPoints {
  /** Points of answers whose request to add them has not arrived yet. */
  expected?: number[];
  /** Points that colleagues don't see until the next named answer. */
  hidden?: number[];
  /** Sum of those that counted at once, because they reached a level. Badges ignore it until the next named answer. */
  early?: number;
  /** Points at which the levels begin that they have reached. These get no feed card. */
  levels?: number[];
}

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
  /** By skill. */
  anonymous?: Record<string, AnonymousPoints>;
  /** The Monday of the latest week in which the user answered all open questions. */
  perfectFeedback?: string;
}

export const checkInStatePath = (email: string) => `days/${emailKey(email)}`;

export const anonymousPointsPath = (email: string, skill: string) => `${checkInStatePath(email)}/anonymous/${skill}`;

export const anonymousPointsOf = (cloud: Cloud, { email }: Fields, skill: string): AnonymousPoints =>
  cloud.get<CheckInState['anonymous']>(`${checkInStatePath(email)}/anonymous`)?.[skill] ?? {};
