import { type ComponentProps, useState } from 'react';
import { StyleSheet, type TextInputScrollEvent, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import { ScoredField } from '#/shared/writing/ScoredField';

interface Props extends Pick<ComponentProps<typeof ScoredField>, 'writing' | 'metered' | 'hidepowerskill'> {
  placeholder?: string;
  color?: string;
  onFocus?: () => void;
}

const CLOSED = 50;
const OPEN = 90;
const HIGHEST = 134;
const TOP = 14;
/** More does not fit beside the text. */
const LARGEST = 1.3;

/** Browsers tell it of the field, phones of its content. */
const scrollOf = ({ nativeEvent, currentTarget }: TextInputScrollEvent): number =>
  nativeEvent.contentOffset?.y ?? (currentTarget as unknown as Element).scrollTop;

/** "for …": why somebody gets coins, with its effort ring. It grows as soon as somebody writes. English for everybody. */
export function ReasonBox({ placeholder = 'helping with...', color = palette.white, onFocus, ...field }: Props) {
  /** Of the field: it grows when somebody comes to write, and then with the text, which browsers leave to us. */
  const [height, setHeight] = useState(CLOSED);
  /** It stands beside the first line, wherever that is. */
  const [scrolled, setScrolled] = useState(0);
  return (
    <View>
      <ScoredField
        {...field}
        placeholder={placeholder}
        autoCapitalize="none"
        onFocus={() => {
          setHeight((now) => Math.max(now, OPEN));
          onFocus?.();
        }}
        onContentSizeChange={({ nativeEvent }) => {
          const lines = Math.min(nativeEvent.contentSize.height, HIGHEST);
          setHeight((now) => (now === CLOSED ? now : Math.max(OPEN, lines)));
        }}
        onScroll={(event) => setScrolled(scrollOf(event))}
        style={[styles.field, { minHeight: height, backgroundColor: color }]}
      />
      <View style={styles.window}>
        {/* In the field's own letters, or the two words would stand on different lines. */}
        <Text
          font="bold"
          size={16}
          color={palette.ink}
          maxFontSizeMultiplier={LARGEST}
          style={[styles.label, { top: TOP - scrolled }]}
        >
          for
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    maxHeight: HIGHEST,
    paddingLeft: 46,
    paddingRight: 34,
    paddingVertical: TOP,
    borderRadius: 6,
    textAlignVertical: 'top',
  },
  window: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  label: { position: 'absolute', left: 14 },
});
