import { StyleSheet } from 'react-native';
import { Text, TextLanguage, useTextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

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
        <Text font="bold" size={14} color={palette.lagoon} style={styles.label}>
          {label}
        </Text>
      </Touch>
    </TextLanguage.Provider>
  );
}

export const INK = 'rgba(0, 0, 0, 0.87)';

const styles = StyleSheet.create({
  latinTitle: { fontFamily: 'Roboto-Bold' },
  button: { alignSelf: 'flex-end', paddingHorizontal: 8, paddingVertical: 10 },
  label: { letterSpacing: 1 },
});
