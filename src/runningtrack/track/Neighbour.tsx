import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import type { RankedRunner } from '#/shared/running/records';
import { palette } from '#/shared/style/palette';
import { kilometres, ordinal } from '../race/format';
import { laneTextShadow } from './laneTextShadow';
import { RunnerAnimation } from './RunnerAnimation';

interface Props {
  row: RankedRunner;
  picture: string | undefined;
  step: number;
}

/** The runner before or behind the user. Their pin opens the profile. */
export const Neighbour = ({ row, picture, step }: Props) => (
  <View style={styles.column}>
    <Text font="bold" size={12} color={palette.white} fixed style={laneTextShadow}>
      {kilometres(row.distance)} KM
    </Text>
    <Touch label={row.name} onPress={() => open('profileview', { email: row.email })} style={styles.pin}>
      <Picture source={require('#/images/running_track/pin.png')} width={36} height={44} />
      <View style={styles.face}>
        <Avatar picture={row.profilepic || row.profilepic_gray} size={34} />
      </View>
    </Touch>
    {picture && <RunnerAnimation picture={picture} size={38} step={step} />}
    <Text font="bold" size={12} color={palette.white} fixed style={laneTextShadow}>
      {ordinal(row.rank)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  column: { width: 64, alignItems: 'center', justifyContent: 'flex-end' },
  pin: { width: 36, height: 44 },
  face: { position: 'absolute', top: 1, left: 1 },
});
