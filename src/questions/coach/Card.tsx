import type { ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { Text, TextLanguage, useTextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';

const MARGIN = 80;

/** The white card of the coach, which its host centres over the dimmed screen. */
export function Card({ children, style }: { children: ReactNode; style?: ViewStyle }) {
  const { width, height } = useWindowDimensions();
  return <View style={[styles.card, { width: width - MARGIN, maxHeight: height - 48 }, style]}>{children}</View>;
}

export function Title({ children, size = 16 }: { children: string; size?: number }) {
  const thai = useTextLanguage() === 'th';
  return (
    <Text font="bold" size={size} color={INK} style={thai ? undefined : styles.latinTitle}>
      {children}
    </Text>
  );
}

/** English for everybody. */
export function CardButton({ label, onPress }: { label: string; onPress(): void }) {
  return (
    <TextLanguage.Provider value="en">
      <Touch onPress={onPress} style={styles.button}>
        <Text font="bold" size={14} color="#00ACC1" style={styles.label}>
          {label}
        </Text>
      </Touch>
    </TextLanguage.Provider>
  );
}

export const INK = 'rgba(0, 0, 0, 0.87)';

const styles = StyleSheet.create({
  card: { backgroundColor: '#FFFFFF', borderRadius: 4, boxShadow: '0 8px 20px rgba(0, 0, 0, 0.25)' },
  latinTitle: { fontFamily: 'Roboto-Bold' },
  button: { alignSelf: 'flex-end', paddingHorizontal: 8, paddingVertical: 10 },
  label: { letterSpacing: 1 },
});
