import { review } from '#/app/settings';

/** The address behind the short name that a reviewer may type in its place. */
export const reviewAddress = (typed: string): string | undefined =>
  review.accounts.find(({ name }) => name === typed)?.email;

/** An empty code opens nothing. */
export const isReviewCode = (email: string, code: string): boolean =>
  review.code !== '' && code === review.code && review.accounts.some((account) => account.email === email);
