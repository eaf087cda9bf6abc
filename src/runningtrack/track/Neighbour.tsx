import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { Avatar } from '#/shared/common/Avatar';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import type { Listed } from '#/shared/running/records';
import { palette } from '#/shared/style/palette';
import { kilometres, ordinal } from '../race/words';
import { Figure } from './Figure';
import { shadow } from './shadow';

interface Props {
  line: Listed;
  picture: string | undefined;
  step: number;
}

/** The runner next to the user, whose pin leads to the profile. */
export const Neighbour = ({ line, picture, step }: Props) => (
  <View style={styles.column}>
    <Text font="bold" size={12} color={palette.white} fixed style={shadow}>
      {kilometres(line.distance)} KM
    </Text>
    <Touch label={line.name} onPress={() => open('profileview', { email: line.email })} style={styles.pin}>
      <Picture source={require('#/images/running_track/pin.png')} width={36} height={44} />
      <View style={styles.face}>
        <Avatar picture={line.profilepic || line.profilepic_gray} size={34} />
      </View>
    </Touch>
    {picture && <Figure picture={picture} size={38} step={step} />}
    <Text font="bold" size={12} color={palette.white} fixed style={shadow}>
      {ordinal(line.rank)}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  column: { width: 64, alignItems: 'center', justifyContent: 'flex-end' },
  pin: { width: 36, height: 44 },
  face: { position: 'absolute', top: 1, left: 1 },
});
