import { StyleSheet, View } from 'react-native';
import { DropdownButton, DropdownList } from '#/shared/common/Dropdown';
import { useBackCloses } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';

interface Props {
  placeholder: string;
  value: string | undefined;
  options: readonly string[];
  isOpen: boolean;
  setOpen: (isOpen: boolean) => void;
  /** Returning true keeps the list open, for a choice that isn't possible. */
  onChoose: (option: string) => boolean | void;
}

/** Dropdown whose list opens below it, inside a `RewardSheet`, which reports taps beside the list. */
export function Dropdown({ placeholder, value, options, isOpen, setOpen, onChoose }: Props) {
  useBackCloses(isOpen, () => setOpen(false));
  return (
    <View style={styles.place}>
      <DropdownButton placeholder={placeholder} value={value} isOpen={isOpen} onPress={() => setOpen(!isOpen)} />
      {isOpen && (
        <DropdownList
          options={options}
          chosen={value}
          onChoose={(option) => setOpen(onChoose(option) === true)}
          style={styles.list}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, minWidth: 140 },
  // Ends in the middle of a row, which shows that the list scrolls.
  list: { maxHeight: 154, marginTop: 4, backgroundColor: palette.mist },
});
