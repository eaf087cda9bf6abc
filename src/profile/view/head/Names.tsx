import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { fullName } from '#/shared/people/names';
import { palette } from '#/shared/style/palette';
import type { Profile } from '../useProfile';
import { workday } from './tenure';

interface Props {
  profile: Profile;
  teamName?: string;
  /** Called for a tap on the joining date. */
  onJoined: () => void;
}

/** Name, team and joining date. */
export function Names({ profile: { person }, teamName, onJoined }: Props) {
  const say = useSay();
  const { workdate } = person;
  return (
    <View style={styles.names}>
      <Text font="bold" size={24} color={palette.ink} role="heading" style={styles.centred}>
        {fullName(person)}
      </Text>
      <Text size={15} color={palette.slate} style={styles.centred}>
        {teamName}
      </Text>
      {workdate ? (
        <Touch onPress={onJoined} style={styles.joined}>
          <Picture source={require('#/images/profile/calendar.png')} width={14} height={14} />
          <Text size={13} color={palette.slate}>
            {say('Joined', 'เริ่มงานวันที่ ').trim()} {workday(workdate)}
          </Text>
        </Touch>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  names: { alignItems: 'center', gap: 2, paddingHorizontal: 24 },
  centred: { textAlign: 'center' },
  joined: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingVertical: 4 },
});
