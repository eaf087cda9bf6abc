import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { formatNumber } from '#/shared/language/numbers';
import { powerSkills } from '#/shared/powerSkills';
import { mix, palette, readable } from '#/shared/style/palette';
import { skillStar } from '#/shared/writing/coachCard/stars';
import type { Profile } from '../useProfile';
import { milestoneOf, type Power, powersOf } from './powers';

function Badge({ power: { key, rank } }: { power: Power }) {
  const milestone = milestoneOf(rank);
  const { milestone: medal, icon } = powerSkills[key];
  if (!milestone) {
    return (
      <View style={styles.icon}>
        <Picture source={icon} width={24} height={24} />
      </View>
    );
  }
  return (
    <View style={styles.medal}>
      <Picture source={medal} width={44} height={44} style={StyleSheet.absoluteFill} />
      <View style={styles.reached}>
        <Text font="bold" size={10} color={palette.white}>
          {milestone}
        </Text>
      </View>
    </View>
  );
}

interface RowProps {
  power: Power;
  isOwn: boolean;
  onPress: () => void;
}

function Row({ power, isOwn, onPress }: RowProps) {
  const say = useSay();
  const { key, rank, rank_percent, rating } = power;
  const { name, thai, colour } = powerSkills[key];
  return (
    <Touch onPress={onPress} style={styles.row}>
      {isOwn && (
        <View style={[styles.rating, { backgroundColor: mix(colour, palette.white, 0.75) }]}>
          <Text font="bold" size={14} color={readable(colour)}>
            {rating ?? '—'}
          </Text>
          <Picture source={skillStar(key, 5, 0)} width={14} height={14} />
        </View>
      )}
      <View style={styles.track}>
        <View style={[styles.bar, { width: `${rank_percent}%`, backgroundColor: readable(colour) }]} />
        <Badge power={power} />
        <Text font="bold" size={15} color={palette.white} numberOfLines={1} style={styles.name}>
          {isOwn ? say(name, thai) : name}
        </Text>
        <Text font="bold" size={15} color={palette.white}>
          {formatNumber(rank)}
        </Text>
      </View>
    </Touch>
  );
}

/** The six power skills: points of all time, and a bar for the share of the possible points in a year. */
export const ProfilePowersTab = ({ profile: { email, isOwn, person } }: { profile: Profile }) => (
  <View style={styles.rows}>
    {powersOf(person).map((power) => (
      <Row
        key={power.key}
        power={power}
        isOwn={isOwn}
        onPress={() => open('profilestreakall', { email, id: power.key })}
      />
    ))}
    <TextLanguage.Provider value="en">
      <Text size={11} color={palette.slate} style={styles.note}>
        Progress bars display scores out of a possible number of points
      </Text>
    </TextLanguage.Provider>
  </View>
);

const styles = StyleSheet.create({
  rows: { gap: 6, paddingHorizontal: 24 },
  row: { height: 48, flexDirection: 'row', borderRadius: 8, overflow: 'hidden' },
  rating: { width: 60, flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 3 },
  track: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 4,
    paddingRight: 14,
    backgroundColor: palette.slate,
  },
  bar: { position: 'absolute', top: 0, left: 0, bottom: 0 },
  icon: {
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 4,
    borderRadius: 18,
    backgroundColor: palette.white,
  },
  medal: { width: 44, height: 44, alignItems: 'center', justifyContent: 'flex-end' },
  reached: { paddingHorizontal: 5, borderRadius: 7, backgroundColor: palette.ink },
  name: { flex: 1 },
  note: { marginTop: 4, textAlign: 'center' },
});
