import { StyleSheet, View } from 'react-native';

interface Props {
  page: number;
  totalPage: number;
}

/** One dot for each page of the day. */
export function CustomViewPager({ page, totalPage }: Props) {
  return (
    <View style={styles.row}>
      {Array.from({ length: totalPage }, (_, index) => (
        // oxlint-disable-next-line react/no-array-index-key -- a dot is its place
        <View key={index} style={[styles.dot, index === page && styles.lit]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  dot: { width: 8, height: 8, marginHorizontal: 4, borderRadius: 4, backgroundColor: '#FFFFFF', opacity: 0.3 },
  lit: { opacity: 1 },
});
