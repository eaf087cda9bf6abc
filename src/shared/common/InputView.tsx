import { StyleSheet, TextInput, type TextInputProps, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { fontFamily } from './Text';

type Props = Pick<
  TextInputProps,
  'value' | 'onChangeText' | 'placeholder' | 'secureTextEntry' | 'onSubmitEditing' | 'keyboardType' | 'autoComplete'
>;

/** One line of text on a dark ground. */
export const InputView = (props: Props) => (
  <View style={styles.box}>
    <TextInput
      {...props}
      aria-label={props.placeholder}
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
    fontFamily: fontFamily('regular'),
    fontSize: 20,
    color: palette.white,
    borderBottomWidth: 1,
    borderBottomColor: palette.white,
  },
});
