import { StyleSheet } from 'react-native';
import { Text } from './Text';

/** Invisible text that screen readers announce, such as the number of search results. */
export const VisuallyHiddenStatus = ({ children }: { children: string }) => (
  <Text role="status" style={styles.unseen}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  // Android announces neither transparent views nor views without a size, so only the text is transparent.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
