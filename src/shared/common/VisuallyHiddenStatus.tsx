import { StyleSheet } from 'react-native';
import { Text } from './Text';

/** Tells a screen reader what everybody else sees by themselves, such as how many names a search has found. */
export const VisuallyHiddenStatus = ({ children }: { children: string }) => (
  <Text role="status" style={styles.unseen}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  // Android announces nothing that is fully transparent as a view, or has no size.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
