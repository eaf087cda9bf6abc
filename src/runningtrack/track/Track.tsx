import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { FIRST_AVATAR } from '#/shared/running/boosters';
import type { RankedRunner } from '#/shared/running/records';
import { timeOfDay } from '#/shared/sky/timeOfDay';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import type { PanelProps } from '../panels';
import { ordinal } from '../race/format';
import { runningPicture } from '../race/runningPicture';
import { useStages } from '../race/stages';
import { usePosition, useStandings } from '../race/standings';
import { useBoosterSummary } from '../race/useBoosterSummary';
import { skies } from '../sky/skies';
import { laneTextShadow } from './laneTextShadow';
import { Neighbour } from './Neighbour';
import { RunnerAnimation } from './RunnerAnimation';

/** Milliseconds per step. */
const pace = { behind: 760, own: 640, ahead: 700 };

/** The lanes with the user, and the runners before and behind them. */
export function Track({ period, showAvatar }: PanelProps) {
  const say = useSay();
  const [lanes] = useState(() => skies[timeOfDay()].track);
  const stages = useStages();
  const today = useStandings('daily') ?? [];
  const avatar = useUser()?.avatar_id || FIRST_AVATAR;
  const myself = usePosition('daily')?.own;
  const position = usePosition(period);
  const pictureOf = (row: RankedRunner) => runningPicture(stages, today, row);
  // The user's own booster shows at once. The list has it a moment later.
  const booster = useBoosterSummary();
  const picture = myself && runningPicture(stages, [{ ...myself, ...booster }], myself);
  return (
    <View style={styles.track}>
      <Picture source={lanes} width="100%" height={HIGH} fit="fill" steady />
      <View style={styles.runners}>
        <View style={styles.side}>
          {position?.behind && (
            <Neighbour row={position.behind} picture={pictureOf(position.behind)} step={pace.behind} />
          )}
        </View>
        <View style={styles.middle}>
          {picture && (
            <Touch label={say('Your avatar', 'อวาตาร์ของคุณ')} onPress={() => showAvatar(avatar)}>
              <RunnerAnimation picture={picture} size={72} step={pace.own} />
            </Touch>
          )}
          <Text font="bold" size={16} color={palette.white} fixed style={laneTextShadow}>
            {position?.rank && say(`${ordinal(position.rank)} place`, `ลำดับที่ ${position.rank}`)}
          </Text>
        </View>
        <View style={styles.side}>
          {position?.ahead && <Neighbour row={position.ahead} picture={pictureOf(position.ahead)} step={pace.ahead} />}
        </View>
      </View>
    </View>
  );
}

const HIGH = 115;

const styles = StyleSheet.create({
  track: { height: HIGH, backgroundColor: palette.coral },
  runners: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 2,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
  },
  side: { width: 64 },
  middle: { alignItems: 'center' },
});
