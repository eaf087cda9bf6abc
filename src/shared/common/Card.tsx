import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';

interface Props {
  children: ReactNode;
}

// No screen uses these, but they are among the agreed shared controls
export const Card = ({ children }: Props) => <View style={styles.card}>{children}</View>;

export const CardSection = ({ children }: Props) => <View style={styles.section}>{children}</View>;

const styles = StyleSheet.create({
  card: { flex: 1 },
  section: {
    flexDirection: 'row',
    justifyContent: 'flex-start',
    backgroundColor: palette.white,
    borderBottomWidth: 1,
    borderBottomColor: palette.fog,
  },
});
