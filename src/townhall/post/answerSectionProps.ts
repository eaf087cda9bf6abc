import type { Post } from '../records';

/** Props of the section in which users answer a poll or a checklist. */
export interface AnswerSectionProps {
  /** Already translated, if the user has asked for that. */
  post: Post;
}
