import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from './Text';
import { takeFocus } from './takeFocus';

/**
 * Text that takes the focus when it appears in place of a removed control, so that keyboard and screen reader users
 * continue here.
 */
export const FocusedText = ({ style, ...rest }: ComponentProps<typeof Text>) => (
  <Text ref={takeFocus} tabIndex={-1} {...rest} style={[styles.unframed, style]} />
);

const styles = StyleSheet.create({
  // Hides the browser's focus outline, because the text can't be operated.
  unframed: { outlineStyle: 'solid', outlineWidth: 0 },
});
