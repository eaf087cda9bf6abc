import { StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';

export const CommonViewPage = () => <View style={[styles.dot, styles.dimmed]} />;

export const SelectedViewPage = () => <View style={styles.dot} />;

/** One dot for each page, the current one lit. */
export const PageDots = ({ count, page }: { count: number; page: number }) => (
  <View style={styles.row}>
    {Array.from({ length: count }, (_, index) =>
      index === page ? <SelectedViewPage key={index} /> : <CommonViewPage key={index} />,
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  dot: { width: 8, height: 8, marginHorizontal: 4, borderRadius: 4, backgroundColor: palette.white },
  dimmed: { opacity: 0.3 },
});
