import { type Change, Changes } from '#/shared/reading';
import type { TickRecord } from '../../records';

/** Everybody's ticks of a checklist, by its id. */
export const changedTicks = new Changes<readonly TickRecord[]>();

export const withTick =
  (tick: TickRecord, isTicked: boolean): Change<readonly TickRecord[]> =>
  (ticks) => {
    const others = ticks.filter(({ email, vote }) => email !== tick.email || vote !== tick.vote);
    return isTicked ? [...others, tick] : others;
  };
