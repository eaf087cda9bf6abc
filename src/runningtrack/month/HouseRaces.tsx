import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, TextLanguage } from '#/shared/common/Text';
import type { HouseRace } from '#/shared/running/records';
import { palette } from '#/shared/style/palette';
import { kilometres } from '../race/format';
import { byProgress, progressOf } from './progress';

const white = require('#/images/running_track/flag_on.png');
const grey = require('#/images/running_track/flag_off.png');

const Flag = ({ reached }: { reached: boolean }) => (
  <Picture
    source={reached ? white : grey}
    width={12}
    height={12}
    tint={reached ? palette.white : palette.smoke}
    style={styles.flag}
  />
);

function House({ race }: { race: HouseRace }) {
  const progress = progressOf(race);
  return (
    <View style={styles.row}>
      <Text font="bold" size={13} color={palette.ink} numberOfLines={1} adjustsFontSizeToFit style={styles.name}>
        {race.house_name}
      </Text>
      <Text size={12} color={palette.slate} numberOfLines={1} adjustsFontSizeToFit style={styles.distance}>
        {kilometres(race.distance)} km
      </Text>
      <View style={styles.track}>
        {progress < 1 && <Flag reached={false} />}
        {progress > 0 && (
          <View style={[styles.way, { width: `${100 * progress}%`, backgroundColor: race.color }]}>
            {progress === 1 && <Flag reached />}
          </View>
        )}
      </View>
    </View>
  );
}

/** Progress of each house towards the month's target. */
export const HouseRaces = ({ races }: { races: readonly HouseRace[] }) => (
  <TextLanguage.Provider value="en">
    {byProgress(races).map((race) => (
      <House key={race.house} race={race} />
    ))}
  </TextLanguage.Provider>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  name: { width: 68 },
  distance: { width: 68, textAlign: 'right' },
  track: { flex: 1, height: 24, borderRadius: 2, backgroundColor: '#EFEFEF' },
  /** Visible even if the distance is short. */
  way: { height: 24, minWidth: 24, borderRadius: 2 },
  flag: { position: 'absolute', right: 6, top: 6 },
});
