import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { palette } from '#/shared/style/palette';
import { dayjs } from '#/shared/time';
import { useToday } from '#/shared/time/clock';
import { useUser } from '#/shared/user';
import { HouseRaces } from '../month/HouseRaces';
import { PanelCard } from '../PanelCard';
import { useHouseRaces } from '../race/houses';
import { Experience } from '../results/MonthCard';

/** Progress of the houses, and the experience that the user's own can earn. */
export function RaceCard() {
  const { races } = useHouseRaces();
  const house = useUser()?.house_id;
  const own = races.find((race) => race.house === house);
  return (
    <PanelCard
      title={`${dayjs(useToday()).format('MMMM')} Run`}
      target={own?.distance_want}
      link={own?.xp_running_want ? <Experience xp={own.xp_running_want} /> : undefined}
    >
      <HouseRaces races={races} />
      <View style={styles.foot}>
        <Touch onPress={() => open('runningtrackmonth')} style={styles.link}>
          <Text font="bold" size={13} color={palette.lagoon}>
            view leaderboard
          </Text>
        </Touch>
      </View>
    </PanelCard>
  );
}

const styles = StyleSheet.create({
  foot: { alignItems: 'center' },
  link: { height: 32, justifyContent: 'center' },
});
