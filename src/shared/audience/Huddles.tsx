import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { palette, readable } from '#/shared/style/palette';
import { huddleColour } from './choice';
import type { Huddle } from './visibility';

/** Whom something is shared with. */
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

const MOST = 3;
const TEAMS = 'rgba(111, 103, 145, 0.4)';

/** The colours of the houses that something is shared with, one above the other along its edge. */
export const HuddleStrip = ({ huddles }: { huddles: readonly Huddle[] }) => {
  const colours = huddles.flatMap((huddle) => huddleColour(huddle) ?? []).slice(0, MOST);
  return (
    <View style={styles.strip}>
      {(colours.length > 0 ? colours : [TEAMS]).map((backgroundColor) => (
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
