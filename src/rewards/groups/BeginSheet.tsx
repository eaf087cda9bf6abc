import { useState } from 'react';
import { calculateGroupSize } from '#/shared/common/rewards/rules';
import { useSay } from '#/shared/language';
import { useUser } from '#/shared/user';
import { Dropdown } from '../parts/Dropdown';
import { RewardSheet } from '../parts/RewardSheet';
import { priceIn } from '../payment/price';
import type { Order } from '../payment/purchase';
import type { Offer } from '../records';
import { sizeName } from './group';

interface Props {
  reward: Offer;
  busy: boolean;
  /** The user redeems the reward alone. */
  onOrder: (order: Order) => void;
  /** The user wants to start a group of this size. Nothing has been paid yet. */
  onBegin: (size: number) => void;
  onClose: () => void;
}

/** Sheet for a reward that colleagues can share, to choose the size of the group. */
export function BeginSheet({ reward, busy, onOrder, onBegin, onClose }: Props) {
  const say = useSay();
  const coin = useUser()?.coin ?? 0;
  const [size, setSize] = useState<number>();
  const [choosesSize, setChoosesSize] = useState(false);
  const price = priceIn('coin', reward);
  const share = price / (size ?? 1);
  const sizes = calculateGroupSize(price);
  const choose = (name: string) => {
    const chosen = sizes.find((one) => sizeName(one) === name) ?? 1;
    setSize(chosen);
    return coin < price / chosen;
  };
  const alone = size === 1;
  const action = {
    label: alone ? say('REDEEM', 'กดเพื่อแลก') : 'INITIATE',
    price: share,
    active: !busy && size !== undefined && coin >= share,
    onConfirm: () => (alone ? onOrder({ reward, currency: 'coin', units: 1, note: '' }) : onBegin(size ?? 1)),
  };
  return (
    <RewardSheet
      reward={reward}
      action={action}
      onClose={onClose}
      onTap={choosesSize ? () => setChoosesSize(false) : undefined}
    >
      <Dropdown
        placeholder="Group Size"
        value={size === undefined ? undefined : sizeName(size)}
        options={sizes.map(sizeName)}
        isOpen={choosesSize}
        setOpen={setChoosesSize}
        onChoose={choose}
      />
    </RewardSheet>
  );
}
