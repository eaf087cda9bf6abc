import type { ReactNode } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

/** Horizontal padding of the page. */
export const MARGIN = 24;

interface Props {
  title: string;
  /** A short explanation of the figures. */
  note?: string;
  /** No padding, for content that scrolls sideways to the edges. */
  wide?: boolean;
  onLayout?: (event: LayoutChangeEvent) => void;
  children: ReactNode;
}

export const Section = ({ title, note, wide, onLayout, children }: Props) => (
  <View onLayout={onLayout} style={styles.section}>
    <View style={styles.head}>
      <Text font="bold" size={18} color={palette.ink} role="heading">
        {title}
      </Text>
      {note && (
        <Text size={11} color={palette.slate} style={styles.note}>
          {note}
        </Text>
      )}
    </View>
    <View style={!wide && styles.inset}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  section: { marginTop: 32 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: 8,
    marginBottom: 10,
    paddingHorizontal: MARGIN,
  },
  note: { flexShrink: 1 },
  inset: { paddingHorizontal: MARGIN },
});
