import { useSay } from '#/shared/language';
import type { Redemption } from '#/shared/records/redemptions';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { RewardSheet } from '../parts/RewardSheet';
import { Spots } from '../parts/Spots';
import type { Offer } from '../records';
import { canCancelGroup } from './redemption';

interface Props {
  group: Redemption;
  reward: Offer;
  onCancel: () => void;
  onClose: () => void;
}

/** Sheet with the members of a group. The user who has started it can cancel it while it is open. */
export function GroupSheet({ group, reward, onCancel, onClose }: Props) {
  const say = useSay();
  const active = canCancelGroup(group, useUser()?.email ?? '');
  return (
    <RewardSheet
      reward={reward}
      action={{ label: say('CANCEL', 'ยกเลิก'), color: palette.alarm, active, onConfirm: onCancel }}
      onClose={onClose}
    >
      <Spots group={group} />
    </RewardSheet>
  );
}
