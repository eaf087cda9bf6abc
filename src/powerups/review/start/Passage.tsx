import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
import { useSay, type Wording } from '#/shared/language';
import { palette } from '#/shared/style/palette';

interface Props {
  title: Wording;
  /** Text at the end of the title's line, always in English. */
  note?: string;
  children: ReactNode;
}

/** A text with a title. */
export function Passage({ title, note, children }: Props) {
  const say = useSay();
  return (
    <View style={styles.passage}>
      <View style={styles.head}>
        <Text font="bold" size={13} color={palette.ink}>
          {say(...title)}
        </Text>
        {note && (
          <TextLanguage.Provider value="en">
            <Text size={12} color={palette.slate}>
              {note}
            </Text>
          </TextLanguage.Provider>
        )}
      </View>
      {typeof children === 'string' ? (
        <Text size={13} color={palette.ink} style={styles.text}>
          {children}
        </Text>
      ) : (
        children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  passage: { alignSelf: 'stretch', gap: 4 },
  head: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  text: { lineHeight: 19, opacity: 0.85 },
});
