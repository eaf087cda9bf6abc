import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import type { Card } from './card';
import { useLatestCard } from './changedCards';
import { ReactionPicture } from './ReactionPicture';
import { getModalReactionCount2 } from './reactions';

/** The number of reactions of each type. `card` is the card as it was read: optimistic updates are added here. */
export function ReactionChips({ card }: { card: Card }) {
  const counts = getModalReactionCount2(useLatestCard(card).congratulations);
  if (counts.length === 0) return null;
  return (
    <View style={styles.chips}>
      {counts.map(({ type, value }) => (
        <View key={type} style={styles.chip}>
          <ReactionPicture type={type} size={16} />
          <Text font="bold" size={11} color={palette.slate}>
            {value}
          </Text>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: {
    height: 22,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 7,
    borderRadius: 11,
    backgroundColor: palette.mist,
  },
});
