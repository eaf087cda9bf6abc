import { StyleSheet } from 'react-native';
import { Chips, onDark, onLight } from '#/shared/common/Chips';
import { useTextLanguage } from '#/shared/common/Text';
import type { CoreValue } from '#/shared/company';
import { nameIn } from '#/shared/language/nameIn';

interface Props {
  values: readonly CoreValue[];
  /** Keys of the chosen values. */
  chosen: readonly string[];
  onToggle: (key: string) => void;
  /** For a white background. The chips then wrap instead of scrolling sideways. */
  onWhite?: boolean;
}

/** Chips with the company's values, which the user can add to thanks. */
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
