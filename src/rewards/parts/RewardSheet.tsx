import { type ReactNode, useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { type Confirmation, ConfirmBar } from '#/shared/common/ConfirmBar';
import { rewardTexts } from '#/shared/common/rewards/CardParts';
import { Sheet, type SheetControls } from '#/shared/common/Sheet';
import { sounds } from '#/shared/device/sounds';
import { useHeaderHeight } from '#/shared/profileHeader/OwnHeader';
import { useTimers } from '#/shared/scene/hooks';
import { useUser } from '#/shared/user';
import type { Offer } from '../records';
import { preloadSpending } from '../store/spendEffects';
import { SheetHead } from './SheetHead';

interface Props {
  reward: Offer;
  /** The button of the sheet, which closes after the user has confirmed. */
  action: Confirmation;
  onClose: () => void;
  /** Called for a tap on the sheet, beside its controls. Without it, such a tap closes the keyboard. */
  onTap?: () => void;
  children?: ReactNode;
}

const CONFIRMED = 100;

/** Sheet of a reward with its description, options and a button that spends or cancels. */
export function RewardSheet({ reward, action, onClose, onTap, children }: Props) {
  const sheet = useRef<SheetControls>(null);
  const [leaving, setLeaving] = useState(false);
  const after = useTimers();
  const { form } = useHeaderHeight();
  // Not when the store opens: on a slow connection these files would delay the pictures of the rewards.
  useEffect(() => {
    sounds.preload('spend_coins', 'spend_gem');
    preloadSpending(form);
  }, [form]);
  const { title } = rewardTexts(reward, useUser() ?? {});
  const confirm = () => {
    action.onConfirm();
    after(CONFIRMED, () => sheet.current?.close());
  };
  return (
    <Sheet ref={sheet} dim={0.46} label={title ?? ''} onClosing={() => setLeaving(true)} onClose={onClose}>
      <ScrollView style={styles.content} keyboardShouldPersistTaps="handled">
        <View onStartShouldSetResponder={() => onTap !== undefined} onResponderRelease={onTap}>
          <SheetHead reward={reward} />
          <View style={styles.choices}>{children}</View>
        </View>
      </ScrollView>
      <ConfirmBar {...action} leaving={leaving} onConfirm={confirm} onClose={() => sheet.current?.close()} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 0, flexShrink: 1 },
  choices: { gap: 16, paddingHorizontal: 20, paddingBottom: 20 },
});
