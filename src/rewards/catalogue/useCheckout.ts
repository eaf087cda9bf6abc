import { useState } from 'react';
import { useToast } from '#/shared/common/Toast';
import { useSay } from '#/shared/language';
import { numberOr } from '#/shared/records/numberOr';
import { resultWithin, TIMEOUT_SECONDS } from '#/shared/timeout';
import { drafts } from '#/shared/writing/drafts';
import { payAndBeginGroup, payAndJoinGroup } from '../groups/groupPayment';
import type { Invitation } from '../groups/records';
import { groupPending, joined, noSpots, redeemed } from '../parts/messages';
import { usePurchase } from '../parts/usePurchase';
import { priceIn } from '../payment/price';
import { type Order, redeem } from '../payment/purchase';
import { rewardKeyIn } from '../payment/records';
import { noteDraftKey } from './OrderSheet';
import { type CatalogueRow, idOf } from './offers';
import { showDonationTotal } from './useLiveStock';

/** Callbacks after a payment. */
export interface PaymentCallbacks {
  /** The user has paid coins. */
  onRedeemCoinDone?: () => void;
  /** The user has paid gems. `price` is that of one unit. */
  onRedeemGemDone?: (price: number) => void;
}

const JOINED = 2200;
const BEGUN = 5000;

/** Functions to pay in the catalogue, and the messages about them. `refresh` reads the catalogue again. */
export function useCheckout({ onRedeemCoinDone, onRedeemGemDone }: PaymentCallbacks, refresh: () => void) {
  const say = useSay();
  const { busy, message, closeMessage, showMessage, report, buy } = usePurchase('reward', refresh, (about) =>
    drafts.remove(noteDraftKey({ key: rewardKeyIn(about) })),
  );
  const [toast, showToast] = useToast<string>(BEGUN);
  const [joinedGroups, setJoinedGroups] = useState<readonly string[]>([]);

  const order = (chosen: Order) => {
    const { reward, currency, units } = chosen;
    void buy({
      run: () => redeem(chosen),
      onDone() {
        if (currency === 'coin') onRedeemCoinDone?.();
        else onRedeemGemDone?.(priceIn('gem', reward));
        drafts.remove(noteDraftKey(reward));
        const { key, newtype, totaldonation, price } = reward;
        if (newtype === 'Donation') showDonationTotal(key, numberOr(0, totaldonation) + units * numberOr(0, price));
      },
      thanks: redeemed(reward.instant ?? false),
    });
  };

  const join = (group: CatalogueRow) =>
    void buy({
      async run() {
        const result = await payAndJoinGroup(group.initiate_key ?? '', priceIn('coin', group));
        if (result === 'done' || result === 'member') setJoinedGroups((known) => [...known, idOf(group)]);
        if (result === 'member') showToast(say('You’re already in this group', 'คุณอยู่ในกลุ่มนี้แล้ว'));
        return result;
      },
      onDone: () => onRedeemCoinDone?.(),
      refused: noSpots,
      thanks: joined,
      lasts: JOINED,
    });

  /** Doesn't set `busy`, so other purchases are possible while the server creates the group. */
  const begin = async (reward: CatalogueRow, numspots: number, invite: Invitation | undefined, done: string) => {
    const request = payAndBeginGroup({ reward: reward.key, coins: priceIn('coin', reward), numspots, invite });
    try {
      if (!(await resultWithin(TIMEOUT_SECONDS, request))) showMessage(groupPending);
      const result = await request;
      showMessage((shown) => (shown === groupPending ? undefined : shown));
      if (!report(result)) return;
      showToast(done);
      onRedeemCoinDone?.();
    } catch (error) {
      console.warn('Failed to create the group', error);
      report('failed');
    }
  };

  /** `joinedGroups`: the groups that the user has joined since the list was fetched. */
  return { busy, message, closeMessage, toast, joinedGroups, order, join, begin };
}
