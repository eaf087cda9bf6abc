import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import type { SparkPager } from './useSparkPager';

const Arrow = ({ source, label, onPress }: { source: number; label: string; onPress?: () => void }) => (
  <Touch label={label} onPress={onPress} disabled={!onPress} style={!onPress && styles.disabled}>
    <Picture source={source} width={24} height={24} tint={palette.white} />
  </Touch>
);

/** Buttons for the previous and the next spark. */
export function Arrows({ before, next }: SparkPager) {
  const say = useSay();
  return (
    <View style={styles.row}>
      <Arrow source={require('#/images/nav_before.png')} label={say('Previous', 'ก่อนหน้า')} onPress={before} />
      <Arrow source={require('#/images/nav_next.png')} label={say('Next', 'ถัดไป')} onPress={next} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  disabled: { opacity: 0.3 },
});
