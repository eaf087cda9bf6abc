import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

interface Props {
  value: number;
  max: number;
  onChange: (value: number) => void;
}

const DIMMED = 0.4;

const Step = ({ sign, label, onPress }: { sign: string; label: string; onPress: (() => void) | undefined }) => (
  // Not `disabled`: the button would lose the focus when the user reaches the first or last value.
  <Touch
    label={label}
    aria-disabled={!onPress}
    activeOpacity={DIMMED}
    onPress={onPress}
    style={[styles.step, !onPress && styles.dimmed]}
  >
    <Text font="black" size={22} color={palette.lagoon} style={styles.sign}>
      {sign}
    </Text>
  </Touch>
);

/** Stepper for the number of units. */
export function QuantityPicker({ value, max, onChange }: Props) {
  const say = useSay();
  return (
    <View style={styles.row}>
      <Step sign="−" label={say('One less', 'ลดหนึ่ง')} onPress={value > 1 ? () => onChange(value - 1) : undefined} />
      <Text font="black" size={20} color={palette.ink} style={styles.value}>
        {value}
      </Text>
      <Step sign="+" label={say('One more', 'เพิ่มหนึ่ง')} onPress={value < max ? () => onChange(value + 1) : undefined} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  step: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: palette.mist,
  },
  dimmed: { opacity: DIMMED },
  sign: { lineHeight: 26 },
  value: { minWidth: 44, textAlign: 'center' },
});
