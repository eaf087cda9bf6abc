import { store } from '#/app/store';
import { refreshReward } from '#/shared/actions';
import { OptimisticUpdates } from '#/shared/reading';
import { LastWriteWinsOutbox } from '#/shared/records/LastWriteWinsOutbox';
import type { Redemption } from '#/shared/records/redemptions';
import { markUsed } from './records';

/** Optimistic updates of redemptions, by key. */
export const changedRedemptions = new OptimisticUpdates<Redemption>();

/** Pending "used" marks, by redemption key. */
export const marks = new LastWriteWinsOutbox<{ isUsed: boolean }>(
  'usedMark',
  ({ isUsed }, { about, write }) => changedRedemptions.change(about, (all) => ({ ...all, mark_used: isUsed }), write),
  async ({ isUsed }, { about }) => {
    await markUsed(about, isUsed);
    store.dispatch(refreshReward(true));
  },
);
