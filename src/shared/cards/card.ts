import type { Stored } from '#/shared/records/database';

/** A reaction to a card; at most one for each person, the newest first. */
export interface Reaction {
  email: string;
  firstname: string;
  lastname?: string;
  createdate?: string;
  type: string;
}

/** A card of the company's feed, with its names already short. */
export interface Card extends Stored {
  id: string;
  type: string;
  /** Missing on a card that nobody has reacted to. */
  congratulations?: Reaction[];
}
