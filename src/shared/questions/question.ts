import type { QuestionItem } from '#/app/store';

/** The question's page decides whether it's a number, a text or a list. */
// oxlint-disable-next-line typescript/no-explicit-any -- see above
type ByPage = any;

/** A question of a user's day, as it is stored. The fields from `answer` on come with the answer. */
export interface QuestionRecord extends Omit<QuestionItem, 'key' | 'page' | 'show' | 'introduce' | 'doubletab'> {
  manager_email?: string;
  /** Whether the user has opened it. */
  read?: boolean;
  analysis?: readonly string[];
  highlights?: readonly string[];
  answer?: ByPage;
  /** 1 for an anonymous answer. */
  send_anonymous?: number;
  effort?: number;
  power_skill_rating?: number;
  /** Older app versions don't send it. */
  nosuperfeedback?: boolean;
  /** The reader, if the user has written to somebody other than the manager. `quest_id` is "ignore_report" then. */
  sendto?: string;
  /** The question's own id behind "ignore_report". */
  quest_id_old?: string;
  /** Who is thanked: a colleague, or several reports. `reason` is a text, or a list with one for each report. */
  send_to_email?: string;
  emails?: readonly string[];
  reason?: ByPage;
}
