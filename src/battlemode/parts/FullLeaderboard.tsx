import { StyleSheet } from 'react-native';
import { open } from '#/app/router';
import type { RankedEntry } from '#/shared/battle/ranking';
import type { MissionTexts } from '#/shared/battle/records';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import type { OwnRank } from './ownRank';

interface Props {
  entries: readonly RankedEntry[];
  own: OwnRank;
  mission: MissionTexts & { mission_id: string };
}

/** Opens the leaderboard with all entries of a mission. */
export function FullLeaderboard({ entries, own, mission }: Props) {
  const say = useSay();
  if (entries.length === 0) return null;
  return (
    <Touch onPress={() => open('missionleaderboard', { data: entries, mydata: own, mission })} style={styles.link}>
      <Text font="bold" size={14} color={palette.violet}>
        {say('view full leaderboard', 'ดูอันดับผู้แข่งขันทั้งหมด')}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({ link: { height: 48, alignItems: 'center', justifyContent: 'center' } });
