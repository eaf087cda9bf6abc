import { StyleSheet } from 'react-native';
import { Chips, onDark, onLight } from '#/shared/common/Chips';
import { useTextLanguage } from '#/shared/common/Text';
import type { CoreValue } from '#/shared/company';
import { nameIn } from '#/shared/language/nameIn';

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
  return (
    <Chips
      chips={values.map((value) => ({ key: value.key, label: nameIn(value, language) }))}
      chosen={chosen}
      onPress={onToggle}
      look={onWhite ? onLight : onDark}
      scrolls={!onWhite}
      style={!onWhite && styles.row}
    />
  );
}

const styles = StyleSheet.create({ row: { paddingHorizontal: 40, paddingVertical: 8, gap: 6 } });
