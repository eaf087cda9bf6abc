import type { AnsweredDays } from './answeredDays';
import { emailKey } from './records';

/** What the back end remembers of somebody's days. */
export interface CheckInState {
  /** The latest day that has begun. */
  begun?: string;
  /** The latest day with questions, and how many there were. */
  day?: string;
  count?: number;
  /** The latest request to choose reviewers for peer feedback. */
  peers?: string;
  /** The month of the latest invitation to write to the manager alone. */
  note?: string;
  answered?: AnsweredDays;
  /** How many open questions were answered on each day. */
  written?: Record<string, number>;
  /** Monday of the latest week whose feedback was complete. */
  perfectFeedback?: string;
}

export const checkInStatePath = (email: string) => `days/${emailKey(email)}`;
