import { type ComponentProps, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CloseTouch } from '#/shared/common/CloseTouch';
import { HoldToConfirm } from '#/shared/common/HoldToConfirm';
import { Picture } from '#/shared/common/Picture';
import { Sheet, type SheetControls } from '#/shared/common/Sheet';
import { Text, TextLanguage, useTextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { takeFocus } from '#/shared/common/takeFocus';
import { darker, palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { effortColor } from '#/shared/writing/effort';
import { Ring } from '#/shared/writing/meter/EffortRing';
import type { LastRecognition } from './lastRecognition';

const FULL_EFFORT = 100;
const READY = palette.lagoon;

interface Props {
  /** Coins that the recharge costs, and that the power-up gives. */
  coins: number;
  last: LastRecognition;
  /** How long the power-up still needs to charge by itself. */
  remaining: string;
  /** Called when the user has confirmed and the sheet has closed. */
  onRefill: () => void;
  onClose: () => void;
}

/** Offers to recharge a power-up for coins. Paying needs a tap and then a long press. */
export function RechargeSheet({ coins, last, remaining, onRefill, onClose }: Props) {
  const language = useTextLanguage();
  const balance = useUser()?.coin ?? 0;
  const sheet = useRef<SheetControls>(null);
  const ending = useRef<'closed' | 'confirmed'>(undefined);
  /** False after the user has given up. */
  const [holding, setHolding] = useState<boolean>();
  const isSuper = last.score >= FULL_EFFORT;

  const confirm = () => {
    ending.current ??= 'confirmed';
    if (ending.current === 'confirmed') sheet.current?.close();
  };
  return (
    <Sheet
      persistent
      label="Recharge your Power-up"
      ref={sheet}
      onClosing={() => {
        ending.current ??= 'closed';
      }}
      onClose={() => (ending.current === 'confirmed' ? onRefill() : onClose())}
    >
      <TextLanguage.Provider value="en">
        <View style={styles.texts}>
          <Text font="black" size={20} color={palette.ink} role="heading" style={styles.title}>
            Recharge your Power-up
          </Text>
          <Text size={15} color={palette.ink} style={styles.paragraph}>
            Skip the cooldown period by using your coins to instantly recharge the{' '}
            <Text font="bold">{coins}-coin power-up.</Text>
          </Text>
          <Text size={13} color={palette.slate} style={styles.paragraph}>
            Only available if the most recent interaction was green, full effort, Super Recognition.
          </Text>
          <View style={styles.last}>
            <Ring effort={last.score} color={effortColor(last.score)} emoji={last.emojiTone} />
            <Text size={15} color={palette.ink} style={styles.recent}>
              Your recent recognition {last.user && `to ${last.user} `}
              <Text font="bold">{isSuper ? 'was' : 'was not'}</Text> a Super Recognition!
            </Text>
          </View>
        </View>
        {holding ? (
          <TextLanguage.Provider value={language}>
            <HoldToConfirm onConfirm={confirm} onGiveUp={() => setHolding(false)} />
          </TextLanguage.Provider>
        ) : (
          <View style={styles.footer}>
            <CloseTouch onPress={() => sheet.current?.close()} style={styles.close}>
              <Picture source={require('#/images/ic_close_black.png')} width={15} height={15} tint={palette.white} />
            </CloseTouch>
            <RechargeButton
              ref={holding === false ? takeFocus : undefined}
              coins={coins}
              enabled={isSuper && balance >= coins}
              onPress={() => setHolding(true)}
            />
          </View>
        )}
        <View style={styles.wait}>
          <Picture source={require('#/images/power_up/ic_time-remaining-24px.png')} width={20} height={20} />
          <Text size={13} color={palette.slate}>
            {remaining}
          </Text>
        </View>
      </TextLanguage.Provider>
    </Sheet>
  );
}

interface ButtonProps extends Pick<ComponentProps<typeof Touch>, 'ref' | 'onPress'> {
  coins: number;
  enabled: boolean;
}

const RechargeButton = ({ coins, enabled, ...rest }: ButtonProps) => (
  <Touch {...rest} disabled={!enabled} style={[styles.recharge, enabled && { backgroundColor: READY }]}>
    <Text font="black" size={16} color={enabled ? palette.white : palette.slate}>
      RECHARGE
    </Text>
    <View style={[styles.price, enabled && { backgroundColor: darker(READY, 0.3) }]}>
      <Picture source={require('#/images/coins_x1.png')} width={20} height={20} />
      <Text font="bold" size={14} color={enabled ? palette.white : palette.slate}>
        {coins}
      </Text>
    </View>
  </Touch>
);

const styles = StyleSheet.create({
  texts: { padding: 24, paddingBottom: 20, gap: 12 },
  title: { textAlign: 'center' },
  paragraph: { lineHeight: 21, textAlign: 'center' },
  last: { flexDirection: 'row', alignItems: 'center', gap: 14, marginTop: 4 },
  recent: { flex: 1, lineHeight: 21 },
  footer: { height: 60, flexDirection: 'row' },
  close: { width: 60, alignItems: 'center', justifyContent: 'center', backgroundColor: palette.slate },
  recharge: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
  price: {
    height: 28,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 10,
    borderRadius: 14,
    backgroundColor: 'rgba(0, 0, 0, 0.08)',
  },
  wait: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, paddingVertical: 14 },
});
