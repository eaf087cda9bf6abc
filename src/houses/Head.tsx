import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BackButton } from '#/shared/common/BackButton';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import { useTopRoom } from './topRoom';

interface Props {
  title: string;
  onBack: () => void;
  /** Stands at the right, as wide as the way back. */
  aside?: ReactNode;
  /** What belongs to the head below its title. */
  children?: ReactNode;
}

export const Head = ({ title, onBack, aside, children }: Props) => (
  <View style={[styles.head, { paddingTop: useTopRoom() }]}>
    <View style={styles.line}>
      <BackButton onPress={onBack} />
      <Text font="bold" size={18} color={palette.white} role="heading" style={styles.title}>
        {title}
      </Text>
      <View style={styles.aside}>{aside}</View>
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  head: { gap: 12, paddingHorizontal: 16, paddingBottom: 16, backgroundColor: palette.violet },
  line: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1, textAlign: 'center' },
  aside: { width: 32, alignItems: 'center' },
});
