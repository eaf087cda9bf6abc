import { ScrollView, StyleSheet, View } from 'react-native';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import type { CoreValue } from '#/shared/company';
import { nameIn } from '#/shared/language/nameIn';
import { palette } from '#/shared/style/palette';

interface Props {
  values: readonly CoreValue[];
  /** Keys of those that are chosen. */
  chosen: readonly string[];
  onToggle: (key: string) => void;
  /** On white: rows that wrap, in place of one that scrolls. */
  onWhite?: boolean;
}

/** The company's values, to be given along with thanks. */
export function ValueChips({ values, chosen, onToggle, onWhite = false }: Props) {
  const language = useTextLanguage();
  const chips = values.map((value) => {
    const isChosen = chosen.includes(value.key);
    return (
      <Touch
        key={value.key}
        aria-pressed={isChosen}
        onPress={() => onToggle(value.key)}
        style={[styles.chip, onWhite && styles.dark, isChosen && styles.chosen]}
      >
        <Text font={isChosen ? 'bold' : 'regular'} size={13} color={onWhite && !isChosen ? palette.ink : palette.white}>
          {nameIn(value, language)}
        </Text>
      </Touch>
    );
  });
  return onWhite ? (
    <View style={styles.rows}>{chips}</View>
  ) : (
    <ScrollView
      horizontal
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.band}
      contentContainerStyle={styles.row}
    >
      {chips}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  band: { flexGrow: 0 },
  row: { paddingHorizontal: 40, paddingVertical: 8, gap: 6 },
  rows: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    height: 28,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: palette.white,
  },
  dark: { borderColor: palette.ink },
  chosen: { borderColor: palette.lagoon, backgroundColor: palette.lagoon },
});
