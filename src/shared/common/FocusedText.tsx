import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Text } from './Text';
import { takeFocus } from './takeFocus';

/** Takes the focus as it appears, in place of a control that has gone: keys and screen readers go on from here. */
export const FocusedText = ({ style, ...rest }: ComponentProps<typeof Text>) => (
  <Text ref={takeFocus} tabIndex={-1} {...rest} style={[styles.unframed, style]} />
);

const styles = StyleSheet.create({
  // A browser frames what has the focus, but nothing can be done with a text.
  unframed: { outlineStyle: 'solid', outlineWidth: 0 },
});
