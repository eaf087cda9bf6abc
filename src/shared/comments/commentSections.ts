import { postPath } from '#/shared/records/posts';
import { sessionPath } from '#/shared/records/sessions';
import type { CommentOrder } from './comment';

/**
 * The comments of a post, session or topic: where they are stored, and how their section differs from others.
 *
 * townhall/{post}/comments/{comment}/comments/{reply}
 * classrooms/{session}/comments/{comment}/comments/{reply}
 * classrooms_topic/{topic}/comments/{comment}/comments/{reply}
 */
export interface CommentSection {
  /** Id of the post, session or topic. */
  about: string;
  /** Path of its document. Without it, the app doesn't check whether it was deleted before a comment is sent. */
  subject?: string;
  /** Collection of the comments. */
  path: string;
  /** The `type` of its comments, from which the back end derives where a notification leads. */
  type: 'townhall' | 'session' | 'topic_session';
  /** Field of a reply that holds the id of its comment. */
  parentField: 'maprent_id2' | 'mparent_id2';
  /** Model that caches the conversation on the device. */
  cacheModel: 'comment_townhall' | 'comment_classroom';
  /** Sort orders. Several get a tab each. */
  orders: readonly [CommentOrder, ...CommentOrder[]];
  /** Storage folder for the comments' pictures; without it comments can't have any. */
  pictures?: string;
  /** Its comments also store the author's full name. */
  fullNames?: true;
  /** Comments may consist of spaces alone. */
  allowsBlank?: true;
  /** Maximum number of suggestions for an @mention. */
  maxSuggestions?: number;
  /** Placeholder of the field. */
  hint: readonly [english: string, thai?: string];
}

const hint = ['Comment here...'] as const;

export const townhallComments = (post: string): CommentSection => ({
  about: post,
  subject: postPath(post),
  path: `${postPath(post)}/comments`,
  type: 'townhall',
  parentField: 'maprent_id2',
  cacheModel: 'comment_townhall',
  orders: ['top', 'newest'],
  pictures: 'images/townhall/comment',
  fullNames: true,
  hint,
});

export const pollComments = (poll: string): CommentSection => ({
  ...townhallComments(poll),
  allowsBlank: true,
  maxSuggestions: 5,
});

export const sessionComments = (session: string): CommentSection => ({
  about: session,
  subject: sessionPath(session),
  path: `${sessionPath(session)}/comments`,
  type: 'session',
  parentField: 'maprent_id2',
  cacheModel: 'comment_classroom',
  orders: ['top'],
  hint,
});

export const topicComments = (topic: string): CommentSection => ({
  about: topic,
  path: `classrooms_topic/${topic}/comments`,
  type: 'topic_session',
  parentField: 'mparent_id2',
  cacheModel: 'comment_classroom',
  orders: ['top'],
  hint: ['Comment here...', 'แสดงความคิดเห็นที่นี่'],
});

/** Collection of the replies to a comment. */
export const repliesPath = (section: Pick<CommentSection, 'path'>, comment: string): string =>
  `${section.path}/${comment}/comments`;
