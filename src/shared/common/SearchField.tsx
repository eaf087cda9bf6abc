import { StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Input } from './Input';
import { Picture } from './Picture';

interface Props {
  value: string;
  onChange: (text: string) => void;
  placeholder: string;
  /** For scenes that are opened in order to search. */
  autoFocus?: boolean;
}

/** Search field for the list below it. */
export const SearchField = ({ value, onChange, placeholder, autoFocus }: Props) => (
  <View style={styles.field}>
    <Input
      value={value}
      onChangeText={onChange}
      placeholder={placeholder}
      autoFocus={autoFocus}
      autoCapitalize="none"
      autoCorrect={false}
      returnKeyType="search"
      submitBehavior="submit"
      style={styles.input}
    />
    <Picture source={require('#/images/home/ic_search.png')} width={20} height={20} tint={palette.slate} />
  </View>
);

const styles = StyleSheet.create({
  field: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 16,
    borderRadius: 22,
    backgroundColor: palette.white,
  },
  input: { flex: 1, height: 44 },
});
