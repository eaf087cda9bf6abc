import { OptimisticUpdates } from '#/shared/reading';

/** A vote of the user in a poll, which may still be pending. */
export interface PollVote {
  /** The place of the option. */
  vote: number;
  update_date: string;
  /** How many votes the poll had without it. */
  before?: number;
}

/** How the user has voted, by the ids of the polls. */
export const changedVotes = new OptimisticUpdates<PollVote | null>();
