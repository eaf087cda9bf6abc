import type { Post } from '../records';

/** What the part that belongs to one kind of post alone is given. */
export interface AnswerSectionProps {
  /** In the language of its reader. */
  post: Post;
}
