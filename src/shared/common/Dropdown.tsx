import { ScrollView, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Picture } from './Picture';
import { Text } from './Text';
import { Touch } from './Touch';
import { useReturnFocus } from './takeFocus';

interface BoxProps {
  /** Shows until an option is selected. */
  placeholder: string;
  value: string | undefined;
  isOpen: boolean;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** Shows the selected option. A tap opens or closes the `DropdownList`, which the parent component renders below. */
export const DropdownButton = ({ placeholder, value, isOpen, onPress, style }: BoxProps) => (
  <Touch aria-expanded={isOpen} onPress={onPress} style={[styles.box, style]}>
    <Text size={15} color={value ? palette.ink : palette.slate} numberOfLines={1} style={styles.value}>
      {value ?? placeholder}
    </Text>
    <Picture source={require('#/images/ic_expand.png')} width={20} height={20} style={isOpen && styles.up} />
  </Touch>
);

interface ListProps {
  options: readonly string[];
  chosen: string | undefined;
  onChoose: (option: string, index: number) => void;
  style?: StyleProp<ViewStyle>;
}

/** Options of a dropdown. The list scrolls if its parent limits its height. */
export function DropdownList({ options, chosen, onChoose, style }: ListProps) {
  const list = useReturnFocus<ScrollView>();
  return (
    <ScrollView ref={list} nestedScrollEnabled keyboardShouldPersistTaps="handled" style={[styles.list, style]}>
      {options.map((option, index) => (
        <Touch key={option} chosen={option === chosen} onPress={() => onChoose(option, index)} style={styles.option}>
          <Text font={option === chosen ? 'bold' : 'regular'} size={15} color={palette.ink}>
            {option}
          </Text>
        </Touch>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  box: {
    height: 48,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: palette.fog,
    backgroundColor: palette.white,
  },
  value: { flex: 1 },
  up: { transform: [{ rotate: '180deg' }] },
  list: { flexGrow: 0, borderRadius: 8, backgroundColor: palette.white },
  option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
});
