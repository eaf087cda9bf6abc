import { OptimisticUpdates } from '#/shared/reading';
import { LastWriteWinsOutbox } from '#/shared/records/LastWriteWinsOutbox';
import type { Choice } from './choice';
import { type Design, saveChoice } from './records';

/** Optimistic updates of the user's hand, by e-mail address. */
export const changedDesigns = new OptimisticUpdates<Design>();

interface Chosen {
  choice: Choice;
  /** The chosen skin tone needs no unlocking. */
  isForEverybody: boolean;
}

export const hands = new LastWriteWinsOutbox<Chosen>(
  'checkinHand',
  ({ choice }, { about, write }) => changedDesigns.change(about, (design) => ({ ...design, choice }), write),
  ({ choice, isForEverybody }, { about }) => saveChoice(about, choice, isForEverybody),
);
