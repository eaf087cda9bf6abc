import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import type { Result } from '#/shared/battle/records';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { PastMission } from '../parts/PastMission';

interface Props {
  result: Result;
  /** It is the first card below the stadium. */
  first: boolean;
}

/** The result of the last mission, with a link to earlier ones. */
export function LastWeek({ result, first }: Props) {
  const say = useSay();
  return (
    <PastMission
      labelled
      result={result}
      style={first ? styles.first : styles.later}
      head={
        <View style={styles.head}>
          <Text font="bold" size={12} color={palette.white}>
            {say('Last Week', 'สัปดาห์ที่แล้ว')}
          </Text>
          <Touch onPress={() => open('previouswinner')} style={styles.link}>
            <Text font="bold" size={14} color={palette.white}>
              {say('Previous', 'ที่ผ่านมา')}
            </Text>
            <Picture source={require('#/images/nav_next.png')} width={16} height={16} tint={palette.white} />
          </Touch>
        </View>
      }
    />
  );
}

const styles = StyleSheet.create({
  first: { marginTop: 16 },
  later: { marginTop: 8 },
  head: { flexDirection: 'row', justifyContent: 'space-between' },
  link: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingVertical: 4,
    paddingLeft: 12,
    paddingRight: 6,
    borderRadius: 14,
    backgroundColor: palette.night,
  },
});
