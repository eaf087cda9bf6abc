import { StyleSheet, View } from 'react-native';
import { Empty } from '#/shared/common/Empty';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import { useMayPost } from '../useMayPost';
import { recentHead } from './rows';
import { SectionHeading } from './SectionHeading';

/** Placeholder for the first row while posts load. */
export const PostPlaceholder = () => (
  <View aria-hidden>
    <SectionHeading value={recentHead.value} />
    <View style={styles.row}>
      <View style={[styles.bar, { width: '45%', height: 14 }]} />
      <View style={[styles.bar, { width: '90%' }]} />
      <View style={[styles.bar, { width: '70%' }]} />
      <View style={styles.line}>
        <View style={styles.dot} />
        <View style={[styles.bar, { width: 80 }]} />
      </View>
    </View>
  </View>
);

/** Empty state, in English in every language. */
export function NoPosts() {
  const mayPost = useMayPost();
  return (
    <Empty>
      <Text size={15} color={palette.ink} style={styles.words}>
        {mayPost ? 'Create a topic or poll\nto get things started!' : 'Stay tuned for new topics and polls!'}
      </Text>
    </Empty>
  );
}

const styles = StyleSheet.create({
  row: { gap: 10, padding: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  bar: { height: 10, borderRadius: 5, backgroundColor: palette.mist },
  dot: { width: 16, height: 16, borderRadius: 8, backgroundColor: palette.mist },
  words: { textAlign: 'center', lineHeight: 22 },
});
