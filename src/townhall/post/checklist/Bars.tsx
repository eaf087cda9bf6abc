import { StyleSheet, View } from 'react-native';
import { palette } from '#/shared/style/palette';

export const GREEN = '#0CD853';
const RED = '#F54A4A';

interface Props {
  checked?: number;
  unchecked?: number;
  total: number;
}

/** How far people are: green for those who have ticked, red for those who have left it open, grey for the others. */
export const AnswerBar = ({ checked = 0, unchecked = 0, total }: Props) =>
  total > 0 && (
    <View aria-hidden style={styles.track}>
      <View style={{ flex: checked, backgroundColor: GREEN }} />
      <View style={{ flex: unchecked, backgroundColor: RED }} />
      <View style={{ flex: total - checked - unchecked }} />
    </View>
  );

const styles = StyleSheet.create({
  track: { height: 5, flexDirection: 'row', borderRadius: 2.5, overflow: 'hidden', backgroundColor: palette.fog },
});
