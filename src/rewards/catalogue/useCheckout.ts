import { useState } from 'react';
import { useToast } from '#/shared/common/Toast';
import { numberOr } from '#/shared/records/numberOr';
import { drafts } from '#/shared/writing/drafts';
import type { Invitation } from '../groups/records';
import { takeFirstPlace, takePlace } from '../groups/taking';
import { failed, joined, noSpots, redeemed } from '../parts/messages';
import { usePurchase } from '../parts/usePurchase';
import { priceIn } from '../payment/price';
import { type Order, redeem } from '../payment/purchase';
import { rewardIn } from '../payment/records';
import { noteOf } from './OrderSheet';
import { idOf, type Row } from './offers';
import { noteDonation } from './useShelves';

/** Who wants to know that something was paid. */
export interface Spending {
  /** Coins have gone. */
  onRedeemCoinDone?: () => void;
  /** Gems have gone: what one unit costs. */
  onRedeemGemDone?: (price: number) => void;
}

const JOINED = 2200;
const BEGUN = 5000;

/** The ways to pay in the catalogue, and what the user reads about them. */
export function useCheckout({ onRedeemCoinDone, onRedeemGemDone }: Spending) {
  const {
    busy,
    message,
    closeMessage,
    say: tell,
    buy,
  } = usePurchase('reward', (about) => drafts.forget(noteOf({ key: rewardIn(about) })));
  const [toast, showToast] = useToast<string>(BEGUN);
  const [taken, setTaken] = useState<readonly string[]>([]);

  const order = (chosen: Order) => {
    const { reward, currency, units } = chosen;
    void buy({
      run: () => redeem(chosen),
      onDone() {
        if (currency === 'coin') onRedeemCoinDone?.();
        else onRedeemGemDone?.(priceIn('gem', reward));
        drafts.forget(noteOf(reward));
        const { key, newtype, totaldonation, price } = reward;
        if (newtype === 'Donation') noteDonation(key, numberOr(0, totaldonation) + units * numberOr(0, price));
      },
      thanks: redeemed(reward.instant ?? false),
    });
  };

  const join = (group: Row) =>
    void buy({
      run: () => takePlace(group.initiate_key ?? '', priceIn('coin', group)),
      onDone() {
        setTaken((known) => [...known, idOf(group)]);
        onRedeemCoinDone?.();
      },
      refused: noSpots,
      thanks: joined,
      lasts: JOINED,
    });

  /** Once begun it counts as sent, however long the cloud takes: other purchases go on meanwhile. */
  const begin = async (reward: Row, numspots: number, invite: Invitation | undefined, done: string) => {
    try {
      const ending = await takeFirstPlace({ reward: reward.key, coins: priceIn('coin', reward), numspots, invite });
      if (ending !== 'done') return;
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
