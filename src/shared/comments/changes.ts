import { type Change, Changes } from '#/shared/reading';
import type { Comment } from './comment';

/** What the user has said, by the collection in which it stands. */
export const changedCommentLists = new Changes<readonly Comment[]>();

/** What the user has done to single comments, by their ids. */
export const changedComments = new Changes<Comment>();

/** Takes the place of an earlier try of the same comment. */
export const withComment =
  (comment: Comment): Change<readonly Comment[]> =>
  (comments) => {
    const at = comments.findIndex(({ id }) => id === comment.id);
    return at < 0 ? [...comments, comment] : comments.with(at, { ...comment, ...comments[at], value: comment.value });
  };

export const withLike =
  (email: string, likes: boolean): Change<Comment> =>
  (comment) => {
    const others = (comment.likeusers ?? []).filter((one) => one !== email);
    return { ...comment, likeusers: likes ? [...others, email] : others };
  };

export const deleted: Change<Comment> = (comment) => ({ ...comment, delete: true });

/** The user's own coin came to the others, of which nobody gives two. */
export const withGift =
  (giftcoin: number): Change<Comment> =>
  (comment) => ({ ...comment, giftcoin: Math.max(comment.giftcoin ?? 0, giftcoin), gift_disable: true });
