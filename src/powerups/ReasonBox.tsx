import { type ComponentProps, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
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

/** "for …": why somebody gets coins, with its effort ring. It grows as soon as somebody writes. English for everybody. */
export function ReasonBox({ placeholder = 'helping with...', color = palette.white, onFocus, ...field }: Props) {
  /** Of the field: it grows when somebody comes to write, and then with the text, which browsers leave to us. */
  const [height, setHeight] = useState(CLOSED);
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
        style={[styles.field, { minHeight: height, backgroundColor: color }]}
      />
      <TextLanguage.Provider value="en">
        <Text font="bold" size={16} color={palette.ink} style={styles.label}>
          for
        </Text>
      </TextLanguage.Provider>
    </View>
  );
}

const styles = StyleSheet.create({
  field: {
    maxHeight: HIGHEST,
    paddingLeft: 46,
    paddingRight: 34,
    paddingVertical: 14,
    borderRadius: 6,
    textAlignVertical: 'top',
  },
  label: { position: 'absolute', left: 14, top: 14, pointerEvents: 'none' },
});
