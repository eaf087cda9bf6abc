import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

export const Section = ({ title, first, children }: { title: string; first?: boolean; children: ReactNode }) => (
  <View style={[styles.section, !first && styles.parted]}>
    <Text font="bold" size={12} color={palette.slate} role="heading" style={styles.title}>
      {title}
    </Text>
    {children}
  </View>
);

const Label = ({ children }: { children: string }) => (
  <Text size={15} color={palette.ink} style={styles.label}>
    {children}
  </Text>
);

/** A label with its value, which can be changed if there is `onPress`. */
export function Row({ label, onPress, children }: { label: string; onPress?: () => void; children: ReactNode }) {
  const value = typeof children === 'string' ? <Value>{children}</Value> : children;
  return (
    <View style={styles.row}>
      <Label>{label}</Label>
      {onPress ? (
        <Touch onPress={onPress} style={styles.value}>
          {value}
        </Touch>
      ) : (
        <View style={styles.value}>{value}</View>
      )}
    </View>
  );
}

export const Value = ({ link, children }: { link?: boolean; children: string }) => (
  <Text font="bold" size={15} color={link ? palette.lagoon : palette.slate} numberOfLines={1} style={styles.words}>
    {children}
  </Text>
);

/** A labelled switch. It's controlled: a tap only calls `onChange`. */
export const SwitchRow = ({ label, on, onChange }: { label: string; on: boolean; onChange: (on: boolean) => void }) => (
  <Touch role="switch" chosen={on} onPress={() => onChange(!on)} style={styles.row}>
    <Label>{label}</Label>
    <Knob on={on} />
  </Touch>
);

const KNOB_TRAVEL = 20;

function Knob({ on }: { on: boolean }) {
  const [knobOffset] = useState(() => new Animated.Value(on ? KNOB_TRAVEL : 0));
  useEffect(
    () => Animated.timing(knobOffset, { toValue: on ? KNOB_TRAVEL : 0, duration: 150, useNativeDriver: true }).start(),
    [knobOffset, on],
  );
  return (
    <View style={[styles.track, on && styles.on]}>
      <Animated.View style={[styles.knob, { transform: [{ translateX: knobOffset }] }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingVertical: 14 },
  parted: { borderTopWidth: 1, borderTopColor: palette.mist },
  title: { paddingVertical: 6, letterSpacing: 0.4 },
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 16 },
  label: { flexGrow: 1, flexShrink: 1, lineHeight: 21 },
  value: { maxWidth: '55%', minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flexShrink: 1 },
  track: { width: 46, height: 26, padding: 3, borderRadius: 13, backgroundColor: palette.smoke },
  on: { backgroundColor: palette.teal },
  knob: {
    width: 20,
    height: 20,
    borderRadius: 10,
    backgroundColor: palette.white,
    boxShadow: '0 1px 3px rgba(0, 0, 0, 0.3)',
  },
});
