import { type Change, Changes } from '#/shared/reading';
import type { Post } from './records';

/** What the user has done to posts, by their ids. */
export const changedPosts = new Changes<Post>();

/** The user's own coin came to the others, of which nobody gives two. */
export const withGift =
  (giftcoin: number): Change<Post> =>
  (post) => ({ ...post, giftcoin: Math.max(post.giftcoin ?? 0, giftcoin) });
