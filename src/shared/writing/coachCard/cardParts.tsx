import { StyleSheet } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

export const Title = ({ children, size = 16 }: { children: string; size?: number }) => (
  <Text font="bold" size={size} color={palette.ink}>
    {children}
  </Text>
);

/** A button whose label is English in every language. */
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

const styles = StyleSheet.create({
  button: { alignSelf: 'flex-end', paddingHorizontal: 8, paddingVertical: 10 },
  label: { letterSpacing: 1 },
});
