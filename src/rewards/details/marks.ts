import { store } from '#/app/store';
import { refreshReward } from '#/shared/actions';
import { OptimisticUpdates } from '#/shared/reading';
import { LastWriteWinsOutbox } from '#/shared/records/LastWriteWinsOutbox';
import type { Redemption } from '../redeemed/redemption';
import { markUsed } from './records';

/** What the user has changed on redemptions, by their keys. */
export const changedRedemptions = new OptimisticUpdates<Redemption>();

/** Which redemptions the user marks as used, by their keys. */
export const marks = new LastWriteWinsOutbox<{ isUsed: boolean }>(
  'mark',
  ({ isUsed }, { about, write }) => changedRedemptions.change(about, (all) => ({ ...all, mark_used: isUsed }), write),
  async ({ isUsed }, { about }) => {
    await markUsed(about, isUsed);
    // The list of redemptions fetches again.
    store.dispatch(refreshReward(true));
  },
);
