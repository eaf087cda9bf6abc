import { type ComponentProps, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { takeFocus } from '#/shared/common/takeFocus';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

interface Props {
  value: number;
  max: number;
  onChange: (value: number) => void;
}

interface StepProps extends Pick<ComponentProps<typeof Touch>, 'label' | 'onPress' | 'ref'> {
  sign: string;
}

const Step = ({ sign, onPress, ...rest }: StepProps) => (
  <Touch {...rest} disabled={!onPress} onPress={onPress} style={[styles.step, !onPress && styles.dimmed]}>
    <Text font="black" size={22} color={palette.lagoon} style={styles.sign}>
      {sign}
    </Text>
  </Touch>
);

/** Stepper for the number of units. */
export function QuantityPicker({ value, max, onChange }: Props) {
  const say = useSay();
  const [isChanged, setIsChanged] = useState(false);
  const change = (to: number) => {
    setIsChanged(true);
    onChange(to);
  };
  // At the first and last value the pressed button is disabled. Browsers take the focus from it, so the other one gets it.
  // Screen readers on phones stay there.
  const losesFocus = isChanged && Platform.OS === 'web';
  return (
    <View style={styles.row}>
      <Step
        ref={losesFocus && value === max ? takeFocus : undefined}
        sign="−"
        label={say('One less', 'ลดหนึ่ง')}
        onPress={value > 1 ? () => change(value - 1) : undefined}
      />
      <Text font="black" size={20} color={palette.ink} style={styles.value}>
        {value}
      </Text>
      <Step
        ref={losesFocus && value === 1 ? takeFocus : undefined}
        sign="+"
        label={say('One more', 'เพิ่มหนึ่ง')}
        onPress={value < max ? () => change(value + 1) : undefined}
      />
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
  dimmed: { opacity: 0.4 },
  sign: { lineHeight: 26 },
  value: { minWidth: 44, textAlign: 'center' },
});
