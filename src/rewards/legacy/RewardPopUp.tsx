import { type RefObject, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { rewardTexts } from '#/shared/common/rewards/CardParts';
import { Sheet, type SheetControls } from '#/shared/common/Sheet';
import { CardCongrate } from '#/shared/common/StripButton';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { Prices } from '../parts/Prices';
import { SheetHead } from '../parts/SheetHead';
import { isAvailable } from '../payment/price';
import type { Offer } from '../records';

interface Props {
  reward: Offer;
  busy: boolean;
  onRedeem: () => void;
  onClose: () => void;
  ref: RefObject<SheetControls | null>;
}

const EDGE = '#006064';
const GREY = '#8C8C9A';

/** Dialog to redeem one unit of a reward. */
export function RewardPopUp({ reward, busy, onRedeem, onClose, ref }: Props) {
  const user = useUser() ?? {};
  // Fixed when the dialog opens. The purchase checks the stock again.
  const [available] = useState(() => isAvailable(reward, user));
  const active = available && !busy;
  return (
    <Sheet
      ref={ref}
      centred
      persistent
      label={rewardTexts(reward, user).title ?? ''}
      dim="rgba(34, 34, 34, 0.8)"
      onClose={onClose}
    >
      <ScrollView contentContainerStyle={styles.content}>
        <SheetHead reward={reward} />
        <View style={styles.prices}>
          <Prices reward={reward} />
        </View>
        <CardCongrate
          backgroundColor={active ? palette.lagoon : GREY}
          borderColor={EDGE}
          onPress={() => active && onRedeem()}
        >
          REDEEM
        </CardCongrate>
        <CardCongrate backgroundColor={GREY} borderColor={EDGE} onPress={() => ref.current?.close()}>
          NO THANKS
        </CardCongrate>
      </ScrollView>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12, paddingBottom: 24 },
  prices: { paddingHorizontal: 20, paddingBottom: 8 },
});
