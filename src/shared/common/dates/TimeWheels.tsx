import { useEffect, useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Text } from '../Text';
import { Touch } from '../Touch';

interface Time {
  hour: number;
  minute: number;
}

const [ROW, SHOWN] = [40, 3];
const two = (number: number) => String(number).padStart(2, '0');
const hours = Array.from({ length: 24 }, (_, hour) => hour);
const minutes = Array.from({ length: 12 }, (_, index) => index * 5);

/** Hours and minutes to be turned or tapped, in steps of five minutes. */
export const TimeWheels = ({ hour, minute, onChange }: Time & { onChange: (time: Time) => void }) => (
  <View style={styles.wheels}>
    <Wheel values={hours} value={hour} label="Hour" onChange={(to) => onChange({ hour: to, minute })} />
    <Text font="bold" size={20} color={palette.ink}>
      :
    </Text>
    <Wheel values={minutes} value={minute} label="Minute" onChange={(to) => onChange({ hour, minute: to })} />
  </View>
);

interface WheelProps {
  values: readonly number[];
  value: number;
  label: string;
  onChange: (value: number) => void;
}

function Wheel({ values, value, label, onChange }: WheelProps) {
  const wheel = useRef<ScrollView>(null);
  const nearest = Math.min(values.length - 1, Math.round(value / ((values[1] ?? 1) - (values[0] ?? 0))));
  useEffect(() => wheel.current?.scrollTo({ y: nearest * ROW, animated: false }), [nearest]);
  return (
    <ScrollView
      ref={wheel}
      aria-label={label}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      style={styles.wheel}
      contentContainerStyle={styles.rows}
    >
      {values.map((one) => (
        <Touch key={one} onPress={() => onChange(one)} chosen={one === value} style={styles.row}>
          <Text
            font={one === value ? 'bold' : 'regular'}
            size={20}
            color={one === value ? palette.violet : palette.smoke}
          >
            {two(one)}
          </Text>
        </Touch>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  wheel: { height: ROW * SHOWN, width: 64, flexGrow: 0 },
  rows: { paddingVertical: ROW },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center' },
});
