import type { QuestionRecord } from './question';

/**
 * Whether only its readers may know that the user has written this answer: it's anonymous, or a message to somebody
 * other than the manager. It counts in no figure that colleagues see, because the change would tell who the author is.
 */
export const isConfidential = ({ send_anonymous, collect_anonymous_feedback, quest_id }: QuestionRecord): boolean =>
  Boolean(send_anonymous || collect_anonymous_feedback) || quest_id === 'ignore_report';
