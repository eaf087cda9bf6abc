import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { Entry } from '#/shared/battle/records';
import { Text } from '#/shared/common/Text';
import { PersonPicture } from '#/shared/people/PersonPicture';
import { palette } from '#/shared/style/palette';
import { frameColour } from './pictures';

/** The creator of an entry, over the picture's top edge. */
export const Creator = ({ entry }: { entry: Entry }) => (
  <View style={[styles.band, styles.head]}>
    <View style={[styles.ring, { borderColor: frameColour(entry.house, '#EFEFEF') }]}>
      <PersonPicture email={entry.create_user} size={36} />
    </View>
    <View style={styles.words}>
      <Text font="bold" size={15} color={palette.white} numberOfLines={1}>
        {entry.create_name}
      </Text>
      {entry.team_name ? (
        <Text size={12} color={palette.white} numberOfLines={1}>
          {entry.team_name}
        </Text>
      ) : null}
    </View>
  </View>
);

/** The caption of an entry, over the picture's bottom edge. */
export function Caption({ children }: { children: string }) {
  const { fontScale } = useWindowDimensions();
  return children ? (
    <View style={[styles.band, styles.foot]}>
      <Text size={15} color={palette.white} numberOfLines={Math.ceil(2 * fontScale)} style={styles.caption}>
        {children}
      </Text>
    </View>
  ) : null;
}

const styles = StyleSheet.create({
  band: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 12,
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
  head: { top: 0, height: 56 },
  ring: { borderWidth: 2, borderRadius: 20 },
  words: { flex: 1, paddingRight: 48 },
  foot: { bottom: 0, minHeight: 48, paddingVertical: 4, justifyContent: 'center' },
  caption: { textAlign: 'center', lineHeight: 20 },
});
