import { useState } from 'react';
import { useToast } from '#/shared/common/Toast';
import { numberOr } from '#/shared/records/numberOr';
import { drafts } from '#/shared/writing/drafts';
import { payAndBeginGroup, payAndJoinGroup } from '../groups/groupPayment';
import type { Invitation } from '../groups/records';
import { failed, joined, noSpots, redeemed } from '../parts/messages';
import { usePurchase } from '../parts/usePurchase';
import { priceIn } from '../payment/price';
import { type Order, redeem } from '../payment/purchase';
import { rewardKeyIn } from '../payment/records';
import { noteDraftKey } from './OrderSheet';
import { type CatalogueRow, idOf } from './offers';
import { addDonation } from './useLiveStock';

/** Who wants to know that something was paid. */
export interface PaymentCallbacks {
  /** Coins have gone. */
  onRedeemCoinDone?: () => void;
  /** Gems have gone: what one unit costs. */
  onRedeemGemDone?: (price: number) => void;
}

const JOINED = 2200;
const BEGUN = 5000;

/** The ways to pay in the catalogue, and what the user reads about them. */
export function useCheckout({ onRedeemCoinDone, onRedeemGemDone }: PaymentCallbacks) {
  const {
    busy,
    message,
    closeMessage,
    say: tell,
    buy,
  } = usePurchase('reward', (about) => drafts.remove(noteDraftKey({ key: rewardKeyIn(about) })));
  const [toast, showToast] = useToast<string>(BEGUN);
  const [taken, setTaken] = useState<readonly string[]>([]);

  const order = (chosen: Order) => {
    const { reward, currency, units } = chosen;
    void buy({
      run: () => redeem(chosen),
      onDone() {
        if (currency === 'coin') onRedeemCoinDone?.();
        else onRedeemGemDone?.(priceIn('gem', reward));
        drafts.remove(noteDraftKey(reward));
        const { key, newtype, totaldonation, price } = reward;
        if (newtype === 'Donation') addDonation(key, numberOr(0, totaldonation) + units * numberOr(0, price));
      },
      thanks: redeemed(reward.instant ?? false),
    });
  };

  const join = (group: CatalogueRow) =>
    void buy({
      run: () => payAndJoinGroup(group.initiate_key ?? '', priceIn('coin', group)),
      onDone() {
        setTaken((known) => [...known, idOf(group)]);
        onRedeemCoinDone?.();
      },
      refused: noSpots,
      thanks: joined,
      lasts: JOINED,
    });

  /** Once begun it counts as sent, however long the cloud takes: other purchases go on meanwhile. */
  const begin = async (reward: CatalogueRow, numspots: number, invite: Invitation | undefined, done: string) => {
    try {
      const result = await payAndBeginGroup({ reward: reward.key, coins: priceIn('coin', reward), numspots, invite });
      if (result !== 'done') return;
      showToast(done);
      onRedeemCoinDone?.();
    } catch (error) {
      console.warn('The group was not begun', error);
      tell(failed);
    }
  };

  /** `taken` are the groups in which the user has got a place since the list was read. */
  return { busy, message, closeMessage, toast, taken, order, join, begin };
}
