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

const [ROW, VISIBLE_ROWS] = [40, 3];
const twoDigits = (number: number) => String(number).padStart(2, '0');
const hours = Array.from({ length: 24 }, (_, hour) => hour);
const minutes = Array.from({ length: 12 }, (_, index) => index * 5);

/** Milliseconds without a scroll event until a wheel has come to rest. */
const REST_MS = 200;

interface Turning {
  /** Called for each row that reaches the middle. */
  onTurn: (time: Partial<Time>) => void;
  /** Called when a wheel has come to rest. */
  onRest: () => void;
}

/** Two wheels for hours and minutes, in steps of five minutes. */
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
  const [isTurning, setIsTurning] = useState(false);
  const after = useTimers();
  /** Cancels the timer that detects the rest. Undefined while the wheel rests. */
  const rest = useRef<() => void>(undefined);
  const nearest = Math.min(values.length - 1, Math.round(value / ((values[1] ?? 1) - (values[0] ?? 0))));
  useEffect(() => {
    // This effect may run late: a wheel that the user has turned again must not jump back.
    const isResting = !isTurning && !rest.current;
    if (isResting && middle.current !== nearest) wheel.current?.scrollTo({ y: nearest * ROW, animated: false });
  }, [isTurning, nearest]);
  const turned = (offset: number) => {
    const row = Math.max(0, Math.min(values.length - 1, Math.round(offset / ROW)));
    if (row !== middle.current) onTurn(values[row]!);
    middle.current = row;
    setIsTurning(true);
    rest.current?.();
    rest.current = after(REST_MS, () => {
      rest.current = undefined;
      setIsTurning(false);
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
            {twoDigits(one)}
          </Text>
        </Touch>
      ))}
    </ScrollView>
  );
}

/** `snapToInterval` for browsers. */
const snapping = { scrollSnapType: 'y mandatory' } as ViewStyle;
const snapped = { scrollSnapAlign: 'center' } as ViewStyle;

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  wheel: { height: ROW * VISIBLE_ROWS, width: 64, flexGrow: 0 },
  rows: { paddingVertical: ROW },
  row: { height: ROW, alignItems: 'center', justifyContent: 'center' },
});
