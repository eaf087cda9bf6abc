import { OptimisticUpdates } from '#/shared/reading';

/** The user's vote in a poll. It may still be pending. */
export interface PollVote {
  /** Index of the option. */
  vote: number;
  update_date: string;
  /** Number of votes in the poll without this one. */
  votesBefore?: number;
}

/** Optimistic updates of the user's votes, by the id of the poll. */
export const changedVotes = new OptimisticUpdates<PollVote | null>();
