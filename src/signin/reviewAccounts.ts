import { review } from '#/app/settings';

/** Returns the address for the short name that an app store reviewer may type instead. */
export const reviewAddress = (typed: string): string | undefined =>
  review.accounts.find(({ name }) => name === typed)?.email;

/** Whether this is the fixed code of a review account. An empty setting turns it off. */
export const isReviewCode = (email: string, code: string): boolean =>
  review.code !== '' && code === review.code && review.accounts.some((account) => account.email === email);
