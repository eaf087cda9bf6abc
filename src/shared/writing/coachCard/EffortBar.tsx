import { StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';

/** A progress bar that is filled to `effort` percent. */
export function EffortBar({ effort, color }: { effort: number; color: string }) {
  return (
    <View style={styles.track}>
      <View style={[styles.fill, { width: `${effort}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 8, borderRadius: 5, backgroundColor: palette.fog, overflow: 'hidden' },
  fill: { height: 8, borderRadius: 5 },
});
