import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';

interface Props {
  placeholder: string;
  value: string | undefined;
  options: readonly string[];
  /** True keeps the list open: the choice cannot be had. */
  onChoose: (option: string) => boolean | void;
}

/** A box that opens a list of texts below it. */
export function Choice({ placeholder, value, options, onChoose }: Props) {
  const [open, setOpen] = useState(false);
  return (
    <View style={styles.place}>
      <Touch aria-expanded={open} onPress={() => setOpen(!open)} style={styles.box}>
        <Text size={15} color={value ? palette.ink : palette.slate} style={styles.value} numberOfLines={1}>
          {value ?? placeholder}
        </Text>
        <View style={[styles.arrow, open && styles.up]} />
      </Touch>
      {open && (
        <ScrollView style={styles.list} nestedScrollEnabled>
          {options.map((option) => (
            <Touch key={option} onPress={() => setOpen(onChoose(option) === true)} style={styles.option}>
              <Text font={option === value ? 'bold' : 'regular'} size={15} color={palette.ink}>
                {option}
              </Text>
            </Touch>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1, minWidth: 140 },
  box: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: palette.fog,
  },
  value: { flex: 1 },
  arrow: {
    width: 8,
    height: 8,
    marginTop: -4,
    borderRightWidth: 2,
    borderBottomWidth: 2,
    borderColor: palette.slate,
    transform: [{ rotate: '45deg' }],
  },
  up: { marginTop: 4, transform: [{ rotate: '225deg' }] },
  list: { maxHeight: 136, marginTop: 4, borderRadius: 8, backgroundColor: palette.mist },
  option: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
});
