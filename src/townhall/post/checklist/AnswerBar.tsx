import { StyleSheet, View } from 'react-native';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

export const GREEN = '#0CD853';
const RED = '#F54A4A';

interface Props {
  checked?: number;
  unchecked?: number;
  total: number;
}

/** Shows an item's answers: green for ticked, red for read but not ticked, grey for not read. */
export function AnswerBar({ checked = 0, unchecked = 0, total }: Props) {
  const figures = useSay()(
    `${checked} checked, ${unchecked} unchecked, ${total} in all`,
    `เช็กแล้ว ${checked} ยังไม่เช็ก ${unchecked} ทั้งหมด ${total}`,
  );
  return (
    total > 0 && (
      <View accessible role="img" aria-label={figures} style={styles.track}>
        <View style={{ flex: checked, backgroundColor: GREEN }} />
        {/* Separates green from red for colour-blind users. */}
        {checked > 0 && unchecked > 0 && <View style={styles.gap} />}
        <View style={{ flex: unchecked, backgroundColor: RED }} />
        <View style={{ flex: total - checked - unchecked }} />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  gap: { width: 3, backgroundColor: palette.white },
  track: { height: 5, flexDirection: 'row', borderRadius: 2.5, overflow: 'hidden', backgroundColor: palette.fog },
});
