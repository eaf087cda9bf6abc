import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSay } from '#/shared/language';
import { useTimers } from '#/shared/scene/hooks';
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

/** Without a movement for so many milliseconds, a wheel stands. */
const REST = 200;

interface Turning {
  /** Comes with each row that gets into the middle. */
  onTurn: (time: Partial<Time>) => void;
  /** A wheel stands again. */
  onRest: () => void;
}

/** Hours and minutes to be turned or tapped, in steps of five minutes. */
export function TimeWheels({ hour, minute, onTurn, onRest }: Time & Turning) {
  const say = useSay();
  return (
    <View style={styles.wheels}>
      <Wheel
        values={hours}
        value={hour}
        label={say('Hour', 'ชั่วโมง')}
        onTurn={(to) => onTurn({ hour: to })}
        onRest={onRest}
      />
      <Text font="bold" size={20} color={palette.ink}>
        :
      </Text>
      <Wheel
        values={minutes}
        value={minute}
        label={say('Minute', 'นาที')}
        onTurn={(to) => onTurn({ minute: to })}
        onRest={onRest}
      />
    </View>
  );
}

interface WheelProps {
  values: readonly number[];
  value: number;
  label: string;
  onTurn: (value: number) => void;
  onRest: () => void;
}

function Wheel({ values, value, label, onTurn, onRest }: WheelProps) {
  const wheel = useRef<ScrollView>(null);
  const middle = useRef(0);
  const [turns, setTurns] = useState(false);
  const after = useTimers();
  /** Puts the rest off; only there while the wheel turns. */
  const rest = useRef<() => void>(undefined);
  const nearest = Math.min(values.length - 1, Math.round(value / ((values[1] ?? 1) - (values[0] ?? 0))));
  useEffect(() => {
    // A wheel that has just been turned anew must not jump back to where it stood: this may run late.
    const stands = !turns && !rest.current;
    if (stands && middle.current !== nearest) wheel.current?.scrollTo({ y: nearest * ROW, animated: false });
  }, [turns, nearest]);
  const turned = (offset: number) => {
    const row = Math.max(0, Math.min(values.length - 1, Math.round(offset / ROW)));
    if (row !== middle.current) onTurn(values[row]!);
    middle.current = row;
    setTurns(true);
    rest.current?.();
    rest.current = after(REST, () => {
      rest.current = undefined;
      setTurns(false);
      onRest();
    });
  };
  return (
    <ScrollView
      ref={wheel}
      aria-label={label}
      nestedScrollEnabled
      showsVerticalScrollIndicator={false}
      snapToInterval={ROW}
      scrollEventThrottle={16}
      onScroll={({ nativeEvent }) => turned(nativeEvent.contentOffset.y)}
      style={[styles.wheel, snapping]}
      contentContainerStyle={styles.rows}
    >
      {values.map((one) => (
        <Touch key={one} onPress={() => onTurn(one)} chosen={one === value} style={[styles.row, snapped]}>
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

/** What `snapToInterval` is to a phone. */
const snapping = { scrollSnapType: 'y mandatory' } as ViewStyle;
const snapped = { scrollSnapAlign: 'center' } as ViewStyle;

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  wheel: { height: ROW * SHOWN, width: 64, flexGrow: 0 },
  rows: { paddingVertical: ROW },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center' },
});
