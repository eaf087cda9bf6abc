import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

const NAME = 112;
const MARK = 16;

/** If there are more marks than `places`, the last place shows the number of the others. */
export const shownOf = (count: number, places: number): { marks: number; more: number } =>
  count > places ? { marks: places - 1, more: count - places + 1 } : { marks: places, more: 0 };

interface Props {
  name: string;
  count: number;
  color: string;
}

/** A name with one mark per count, and a number for those that don't fit. */
export function Marks({ name, count, color }: Props) {
  const { marks, more } = shownOf(count, Math.max(1, Math.floor((useWindowDimensions().width - NAME - 60) / MARK)));
  return (
    <View accessible style={styles.row} role="img" aria-label={`${name}: ${count}`}>
      <Text font="medium" size={13} color={palette.ink} numberOfLines={1} style={styles.name}>
        {name}
      </Text>
      {Array.from({ length: marks }, (_, index) => (
        <View key={index} style={styles.place}>
          <View style={[styles.mark, { backgroundColor: index < count ? color : palette.fog }]} />
        </View>
      ))}
      {more > 0 && (
        <View style={[styles.more, { backgroundColor: color }]}>
          <Text font="bold" size={10} color={palette.white}>
            +{more}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { height: 30, flexDirection: 'row', alignItems: 'center' },
  name: { width: NAME, paddingRight: 8 },
  place: { width: MARK },
  mark: { width: 11, height: 11, borderRadius: 6 },
  more: {
    minWidth: 26,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 4,
    borderRadius: 9,
  },
});
