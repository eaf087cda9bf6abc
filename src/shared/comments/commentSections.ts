import { postPath } from '#/shared/records/posts';
import { sessionPath } from '#/shared/records/sessions';
import type { CommentOrder } from './comment';

/** Where a conversation lies, and in what it differs from the others. */
export interface CommentSection {
  /** Id of the post, session or topic that is talked about. */
  about: string;
  /** Its document, and what the user reads once that is gone. Absent where comments are taken all the same. */
  subject?: { path: string; gone: string };
  /** The collection of its comments. Replies lie in a collection of the same name below their comment. */
  path: string;
  /** What its comments say of themselves: the back end tells by it where a notification leads. */
  type: 'townhall' | 'session' | 'topic_session';
  /** In which field a reply names its comment. */
  parentField: 'maprent_id2' | 'mparent_id2';
  /** Where the phone keeps the conversation until the next visit. */
  cacheModel: 'comment_townhall' | 'comment_classroom';
  /** One tab for each, if there are several. */
  orders: readonly [CommentOrder, ...CommentOrder[]];
  /** Folder of the pictures that comments bring; absent where they bring none. */
  pictures?: string;
  /** Its comments hold the writer's whole name beside the short one. */
  fullNames?: true;
  /** A text of blanks is a comment too. */
  takesBlanks?: true;
  /** How many colleagues are suggested for a name at most. */
  maxSuggestions?: number;
  /** Stands in the empty field. */
  hint: readonly [english: string, thai?: string];
}

const hint = ['Comment here...'] as const;

export const townhallComments = (post: string): CommentSection => ({
  about: post,
  subject: { path: postPath(post), gone: 'This post is not there any more.' },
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
  takesBlanks: true,
  maxSuggestions: 5,
});

export const sessionComments = (session: string): CommentSection => ({
  about: session,
  subject: { path: sessionPath(session), gone: 'Oh no! This classroom was removed.' },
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

/** Where the replies to a comment lie. */
export const repliesPath = (section: Pick<CommentSection, 'path'>, comment: string): string =>
  `${section.path}/${comment}/comments`;
