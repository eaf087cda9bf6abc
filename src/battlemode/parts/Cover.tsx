import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Picture } from '#/shared/common/Picture';

interface Props {
  /** A transparent picture with its motif on the right. */
  picture: string | undefined;
  children: ReactNode;
}

/** The head of a mission's card: its cover on a background for white text. */
export const Cover = ({ picture, children }: Props) => (
  <LinearGradient colors={['#7C5CF0', '#4C32CC']} style={styles.cover}>
    <Picture source={picture} width={353} height={146} style={styles.picture} />
    {children}
  </LinearGradient>
);

const styles = StyleSheet.create({
  cover: { minHeight: 146, gap: 2, padding: 16, overflow: 'hidden' },
  picture: { position: 'absolute', right: 0, top: 0 },
});
