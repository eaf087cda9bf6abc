import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { palette } from '#/shared/style/palette';
import { type Font, Text } from './Text';
import { Touch } from './Touch';

interface Shade {
  words: string;
  rim: string;
  ground?: string;
  font?: Font;
}

/** Colours of unselected (`rest`) and selected (`chosen`) chips. */
export interface ChipLook {
  rest: Shade;
  chosen: Shade;
  height?: number;
  /** Slightly rounded corners instead of round ends. */
  square?: boolean;
}

const filled = { words: palette.white, rim: palette.lagoon, ground: palette.lagoon, font: 'bold' } as const;

export const onDark: ChipLook = { rest: { words: palette.white, rim: palette.white }, chosen: filled };
export const onLight: ChipLook = { rest: { words: palette.ink, rim: palette.ink }, chosen: filled };

interface Props {
  chips: readonly { key: string; label: string }[];
  /** Keys of the selected chips. */
  chosen: readonly string[];
  onPress: (key: string) => void;
  /** Exactly one chip is selected, as with radio buttons. */
  single?: boolean;
  look?: ChipLook;
  /** One row that scrolls sideways, instead of several rows. */
  scrolls?: boolean;
  /** Style of the row or rows. */
  style?: StyleProp<ViewStyle>;
}

export function Chips({ chips, chosen, onPress, single, look = onLight, scrolls, style }: Props) {
  const { height = 28, square } = look;
  const drawn = chips.map(({ key, label }) => {
    const isChosen = chosen.includes(key);
    const { words, rim, ground, font = 'regular' } = look[isChosen ? 'chosen' : 'rest'];
    return (
      <Touch
        key={key}
        role={single ? 'radio' : 'button'}
        chosen={isChosen}
        onPress={() => onPress(key)}
        style={[
          styles.chip,
          { minHeight: height, borderRadius: square ? 4 : height / 2, borderColor: rim, backgroundColor: ground },
        ]}
      >
        <Text font={font} size={13} color={words}>
          {label}
        </Text>
      </Touch>
    );
  });
  const role = single ? 'radiogroup' : undefined;
  if (!scrolls) {
    return (
      <View role={role} style={[styles.rows, style]}>
        {drawn}
      </View>
    );
  }
  return (
    <ScrollView
      horizontal
      role={role}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      style={styles.band}
      contentContainerStyle={[styles.line, style]}
    >
      {drawn}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  band: { flexGrow: 0 },
  line: { gap: 8 },
  rows: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: { justifyContent: 'center', paddingHorizontal: 14, borderWidth: 1 },
});
