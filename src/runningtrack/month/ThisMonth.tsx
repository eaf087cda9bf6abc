import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay, type Wording } from '#/shared/language';
import { useAllUsers } from '#/shared/people/useAllUsers';
import type { Period, RankedRunner } from '#/shared/running/records';
import { palette } from '#/shared/style/palette';
import { dayjs } from '#/shared/time';
import { useToday } from '#/shared/time/clock';
import { useUser } from '#/shared/user';
import { PanelCard } from '../PanelCard';
import { useHouseRaces } from '../race/houses';
import { rowKey } from '../race/position';
import { useStandings } from '../race/standings';
import { StandingRow } from '../standings/StandingRow';
import { HouseRaces } from './HouseRaces';
import { PastSelfHelp } from './PastSelfHelp';

const titles: Readonly<Record<Period, Wording>> = {
  daily: ['Today’s Leaderboard', 'อันดับผู้แข่งขันวันนี้'],
  weekly: ['Weekly Leaderboard', 'อันดับผู้แข่งขันสัปดาห์นี้'],
  monthly: ['Monthly Leaderboard', 'อันดับผู้แข่งขันเดือนนี้'],
};

const LEADERS = 3;

function Leaders({ period }: { period: Period }) {
  const say = useSay();
  const people = useAllUsers();
  const [help, setHelp] = useState(false);
  const leaders = useStandings(period)?.slice(0, LEADERS) ?? [];
  const show = ({ pastself, email }: RankedRunner) => (pastself ? setHelp(true) : open('profileview', { email }));
  return (
    <View>
      <Text font="bold" size={14} color={palette.ink}>
        {say(...titles[period])}
      </Text>
      <View style={styles.leaders}>
        {leaders.map((row) => (
          <StandingRow key={rowKey(row)} row={row} people={people} boosters onPress={show} />
        ))}
      </View>
      {help && <PastSelfHelp onClose={() => setHelp(false)} />}
    </View>
  );
}

/** This month's race: the progress of the houses, and the first three runners of the chosen period. */
export function ThisMonth({ period }: { period: Period }) {
  const say = useSay();
  const { races } = useHouseRaces();
  const house = useUser()?.house_id;
  const month = dayjs(useToday()).format('MMMM');
  const target = races.find((race) => race.house === house)?.distance_want;
  return (
    <PanelCard title={say(`${month} Run`, `การวิ่งเดือน ${month}`)} target={target}>
      <HouseRaces races={races} />
      <Leaders period={period} />
      <Touch onPress={() => open('runningtrackmonth')} style={styles.link}>
        <Text font="bold" size={13} color={palette.lagoon}>
          view leaderboard
        </Text>
      </Touch>
    </PanelCard>
  );
}

const styles = StyleSheet.create({
  /** Uses the card's full width. */
  leaders: { marginHorizontal: -16 },
  link: { alignSelf: 'center', height: 32, justifyContent: 'center' },
});
