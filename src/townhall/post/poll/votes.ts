import { Changes } from '#/shared/reading';
import { Choices } from '#/shared/records/Choices';
import type { Vote } from '../../records';
import { reloadLater } from '../../reloading';
import { saveVote } from '../records';

/** A vote on its way. */
export interface Cast extends Vote {
  /** How many the poll had without it. */
  before?: number;
}

/** What the user has voted for, by the poll. */
export const votes = new Changes<Cast | null>();

/** The same, by the ids of their posts. */
export const ballots = new Choices<Cast>(
  'ballot',
  (cast, { about, write }) => votes.change(about, () => cast, write),
  async ({ vote, update_date }, { about, user }) => {
    await saveVote(about, user.email, { vote, update_date });
    reloadLater();
  },
);
