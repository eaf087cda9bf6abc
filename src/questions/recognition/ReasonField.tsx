import { StyleSheet, View } from 'react-native';
import { Input, type InputProps } from '#/shared/common/Input';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

type Props = Pick<
  InputProps,
  'ref' | 'value' | 'onChangeText' | 'placeholder' | 'returnKeyType' | 'onSubmitEditing'
> & {
  color: string;
  /** Names the person for screen readers, if there are several fields. */
  label?: string;
};

/** Field for a reason, after a fixed "for". */
export const ReasonField = ({ color, label, ...input }: Props) => (
  <View style={[styles.bar, { backgroundColor: color }]}>
    <Text font="bold" size={16} color={palette.ink}>
      for
    </Text>
    <Input {...input} aria-label={label} submitBehavior="submit" style={styles.field} />
  </View>
);

const styles = StyleSheet.create({
  bar: { height: 50, flexDirection: 'row', alignItems: 'center', paddingLeft: 14, borderRadius: 6 },
  field: { flex: 1, alignSelf: 'stretch', paddingHorizontal: 8 },
});
