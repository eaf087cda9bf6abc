import { StyleSheet, View } from 'react-native';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

interface DotProps {
  /** White by default. Set another colour on light backgrounds. */
  color?: string;
}

export const CommonViewPage = ({ color = palette.white }: DotProps) => (
  <View style={[styles.dot, styles.dimmed, { backgroundColor: color }]} />
);

export const SelectedViewPage = ({ color = palette.white }: DotProps) => (
  <View style={[styles.dot, { backgroundColor: color }]} />
);

/** `page` is -1 if none of them is open. */
export const PageDots = ({ count, page, color }: { count: number; page: number } & DotProps) => (
  <View
    accessible={page >= 0}
    aria-hidden={page < 0}
    role="img"
    aria-label={useSay()(`Page ${page + 1} of ${count}`, `หน้า ${page + 1} จาก ${count}`)}
    style={styles.row}
  >
    {Array.from({ length: count }, (_, index) =>
      index === page ? <SelectedViewPage key={index} color={color} /> : <CommonViewPage key={index} color={color} />,
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  dot: { width: 8, height: 8, marginHorizontal: 4, borderRadius: 4 },
  dimmed: { opacity: 0.3 },
});
