import { StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Input, type InputProps } from './Input';

type Props = Pick<
  InputProps,
  | 'aria-label'
  | 'value'
  | 'onChangeText'
  | 'placeholder'
  | 'secureTextEntry'
  | 'onSubmitEditing'
  | 'blurOnSubmit'
  | 'keyboardType'
  | 'autoComplete'
>;

/** Single-line text field for dark backgrounds. */
export const InputView = (props: Props) => (
  <View style={styles.box}>
    <Input
      {...props}
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="done"
      placeholderTextColor={palette.fog}
      style={styles.field}
    />
  </View>
);

const styles = StyleSheet.create({
  box: { height: 60, justifyContent: 'center' },
  field: {
    height: 44,
    fontSize: 20,
    color: palette.white,
    borderBottomWidth: 1,
    borderBottomColor: palette.white,
  },
});
