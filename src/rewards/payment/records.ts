import { inBackground } from '#/shared/inBackground';
import { parsed } from '#/shared/parsed';
import { type Stored, setValue } from '#/shared/records/database';
import { type Fate, sendOnce } from '#/shared/records/orders';

/** What is ordered, without the time of the attempt: the same again may be the same order. */
const aboutOf = ({ updated: _, ...order }: Stored): string => JSON.stringify(order);

/** Which reward an order is about. */
export const rewardIn = (about: string): unknown => parsed<Stored>(about)?.reward;

/** Asks the back end for a reward of the catalogue. */
export const requestReward = (order: Stored): Promise<Fate> =>
  sendOnce({
    kind: 'reward',
    about: aboutOf(order),
    decided: true,
    documents: (key) => ({ [`redeem_rewards_all/${key}`]: order }),
  });

/** Asks the back end for a present. Both people find it in their lists: the receiver, and whoever gave it. */
export async function requestGift(gift: Stored & { user: string; send_to: string }): Promise<Fate> {
  let request = '';
  const fate = await sendOnce({
    kind: 'gift',
    about: aboutOf(gift),
    decided: true,
    documents(key) {
      request = `redeem_rewards/${key}`;
      const copy = { ...gift, redeem_rewards_id: key };
      return {
        [request]: { ...copy, email: gift.send_to },
        [`${request}-2`]: { ...copy, email: gift.user },
      };
    },
  });
  // From here on it is given: this goes as soon as there is a line.
  if (fate === 'done' && request) inBackground(setValue(request, gift), 'The gift was not announced');
  return fate;
}

/** The request of the older screen. Once begun it counts as sent: it goes as soon as there is a line. */
export const requestOldReward = (order: Stored): Promise<Fate> =>
  sendOnce({
    kind: 'old reward',
    about: aboutOf(order),
    values: (key) => ({ [`redeem_rewards/${key}`]: order }),
  });
