import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { fontFamily, Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

type Props = Pick<TextInputProps, 'value' | 'onChangeText' | 'placeholder' | 'returnKeyType' | 'onSubmitEditing'> & {
  ref?: Ref<TextInput>;
  color: string;
  /** Whose reason it is, where several stand below each other. */
  label?: string;
};

/** "for …": why somebody gets something. */
export const ReasonField = ({ color, label, ...input }: Props) => (
  <View style={[styles.bar, { backgroundColor: color }]}>
    <Text font="bold" size={16} color={palette.ink}>
      for
    </Text>
    <TextInput
      {...input}
      aria-label={label ?? input.placeholder}
      submitBehavior="submit"
      placeholderTextColor="#8C8C9A"
      style={styles.field}
    />
  </View>
);

const styles = StyleSheet.create({
  bar: { height: 50, flexDirection: 'row', alignItems: 'center', paddingLeft: 14, borderRadius: 6 },
  field: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    paddingHorizontal: 8,
    fontFamily: fontFamily('regular'),
    fontSize: 16,
    color: palette.ink,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
