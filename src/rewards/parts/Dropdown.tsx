import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DropdownButton, DropdownList } from '#/shared/common/Dropdown';
import { useBackCloses } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';

interface Props {
  placeholder: string;
  value: string | undefined;
  options: readonly string[];
  /** True keeps the list open: the choice cannot be had. */
  onChoose: (option: string) => boolean | void;
}

/** One of several texts, from a list that opens in its place. */
export function Dropdown({ placeholder, value, options, onChoose }: Props) {
  const [open, setOpen] = useState(false);
  useBackCloses(open, () => setOpen(false));
  return (
    <View style={styles.place}>
      <DropdownButton placeholder={placeholder} value={value} isOpen={open} onPress={() => setOpen(!open)} />
      {open && (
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
  // Half a row tells that more follow.
  list: { maxHeight: 154, marginTop: 4, backgroundColor: palette.mist },
});
