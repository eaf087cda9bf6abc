import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';
import { palette } from '#/shared/style/palette';
import { fontFamily, useTextLanguage } from './Text';

export const placeholderColor = palette.slate;

interface Props extends TextInputProps {
  ref?: Ref<TextInput>;
}

/** Everything that is typed into, in the font of the user's language. Without a label it is called by its placeholder. */
export function Input({ 'aria-label': label, style, ...rest }: Props) {
  const font = fontFamily('regular', useTextLanguage());
  return (
    <TextInput
      aria-label={label ?? rest.placeholder}
      placeholderTextColor={placeholderColor}
      {...rest}
      style={[styles.input, { fontFamily: font }, style]}
    />
  );
}

const styles = StyleSheet.create({
  /** Without the browser's own frame. */
  input: { minWidth: 0, fontSize: 16, color: palette.ink, outlineStyle: 'solid', outlineWidth: 0 },
});
