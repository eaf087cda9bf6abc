import { StyleSheet } from 'react-native';
import { Text } from './Text';

interface Props {
  /** A status is announced when it changes. Screen reader users jump from heading to heading. */
  role: 'status' | 'heading';
  children: string;
}

/** Invisible text for screen readers, such as the number of search results. */
export const VisuallyHiddenText = ({ role, children }: Props) => (
  // Level 2, because the first heading of level 1 is the title of the scene.
  <Text role={role} {...(role === 'heading' && { 'aria-level': 2 })} style={styles.unseen}>
    {children}
  </Text>
);

const styles = StyleSheet.create({
  // Android announces neither transparent views nor views without a size, so only the text is transparent.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
});
