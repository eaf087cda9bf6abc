import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { palette, readable } from '#/shared/style/palette';
import { huddleColour } from './choice';
import type { Huddle } from './visibility';

/** The houses or teams that a post or session is shared with. */
export const Huddles = ({ huddles }: { huddles: readonly Huddle[] }) => (
  <View style={styles.line}>
    <Picture source={require('#/images/townhall/ic_huddle.png')} width={16} height={16} />
    {huddles.map((huddle) => {
      const colour = huddleColour(huddle);
      return (
        <View key={huddle.key} style={[styles.tag, colour !== undefined && { backgroundColor: readable(colour) }]}>
          <Text size={11} color={colour ? palette.white : palette.ink} numberOfLines={1}>
            {huddle.value}
          </Text>
        </View>
      );
    })}
  </View>
);

const MAX_COLOURS = 3;
const TEAM_COLOUR = 'rgba(111, 103, 145, 0.4)';

/** Strip along a card's left edge in the colours of the houses that it is shared with. */
export const HuddleStrip = ({ huddles }: { huddles: readonly Huddle[] }) => {
  const colours = huddles.flatMap((huddle) => huddleColour(huddle) ?? []).slice(0, MAX_COLOURS);
  return (
    <View style={styles.strip}>
      {(colours.length > 0 ? colours : [TEAM_COLOUR]).map((backgroundColor) => (
        <View key={backgroundColor} style={{ flex: 1, backgroundColor }} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 6 },
  tag: {
    maxWidth: '90%',
    minHeight: 20,
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: 'rgba(111, 103, 145, 0.18)',
  },
  strip: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 4 },
});
