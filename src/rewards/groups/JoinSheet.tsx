import { useUser } from '#/shared/user';
import type { Row } from '../catalogue/offers';
import { RewardFrame } from '../parts/RewardFrame';
import { Spots } from '../parts/Spots';
import { priceIn } from '../payment/price';

interface Props {
  group: Row;
  busy: boolean;
  onJoin: () => void;
  onClose: () => void;
}

/** A colleague's group, with places left. */
export function JoinSheet({ group, busy, onJoin, onClose }: Props) {
  const coin = useUser()?.coin ?? 0;
  const share = priceIn('coin', group);
  const action = {
    label: 'JOIN',
    price: share,
    active: !busy && coin >= share,
    onConfirm: onJoin,
  };
  return (
    <RewardFrame reward={group} action={action} onClose={onClose}>
      <Spots group={group} />
    </RewardFrame>
  );
}
