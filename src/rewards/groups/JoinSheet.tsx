import { useUser } from '#/shared/user';
import type { CatalogueRow } from '../catalogue/offers';
import { RewardSheet } from '../parts/RewardSheet';
import { Spots } from '../parts/Spots';
import { priceIn } from '../payment/price';

interface Props {
  group: CatalogueRow;
  busy: boolean;
  onJoin: () => void;
  onClose: () => void;
}

/** Sheet to join a colleague's group. */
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
    <RewardSheet reward={group} action={action} onClose={onClose}>
      <Spots group={group} />
    </RewardSheet>
  );
}
