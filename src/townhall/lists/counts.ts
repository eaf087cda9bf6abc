import type { PostRecord } from '../records';
import { commentCount } from '../rules';

const counted = (count: number, one: string): string => ` • ${count} ${one}${count === 1 ? '' : 's'}`;

/** What people have done with a post, behind its creator's name. English for everybody. */
export function countsOf(post: PostRecord): string {
  const { type, votes = 0, comment_disable } = post;
  if (type === 'checklist') return ` • ${votes} checked all`;
  const comments = comment_disable ? '' : counted(commentCount(post), 'comment');
  return type === 'poll' ? counted(votes, 'vote') + comments : comments;
}
