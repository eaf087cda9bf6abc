import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { readConfig } from '#/app/models/config';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { userDay } from '#/shared/time';
import { useUser } from '#/shared/user';
import { Box } from '../Box';
import type { Row } from '../entrance';
import { FadeInView } from '../FadeInView';
import { SkillRow } from './SkillRow';
import type { SkillGain } from './skillGain';

interface Props {
  shown: readonly Row[];
  gain?: SkillGain;
  feedback_count: number;
}

/** What the day's questions have earned. The rows appear one after the other. */
export function Highlights({ shown, gain, feedback_count }: Props) {
  const say = useSay();
  const user = useUser();
  const counted = readConfig('coinsToday');
  const coins = counted?.valuestring === userDay(user?.timezone) ? counted.value : 0;
  return (
    <Box style={styles.box}>
      <Text font="bold" size={12} color="rgba(255, 255, 255, 0.6)" role="heading">
        {say('SESSION HIGHLIGHTS', 'สรุปไฮไลต์')}
      </Text>
      <Place icon={require('#/images/spark/ic_coins.png')} shown={shown.includes('coins')}>
        {say('You’ve collected ', 'คุณได้สะสม ')}
        <Text font="bold">
          +{coins} {say(coins === 1 ? 'coin' : 'coins', 'เหรียญ')}
        </Text>
        {say(' from daily questions', ' จากคำถามประจำวัน')}
      </Place>
      {gain && shown.includes('skill') && (
        <FadeInView>
          <SkillRow {...gain} />
        </FadeInView>
      )}
      <Place icon={require('#/images/spark/ic_feedback.png')} shown={shown.includes('feedback')}>
        {say('You’ve contributed feedback ', 'คุณได้มอบฟีดแบ็กแล้ว ')}
        <Text font="bold">
          {feedback_count} {say(feedback_count === 1 ? 'time!' : 'times!', 'ครั้ง')}
        </Text>
      </Place>
    </Box>
  );
}

/** Reserves the height of a row before the row appears. */
const Place = ({ icon, shown, children }: { icon: number; shown: boolean; children: ReactNode }) => (
  <View style={styles.place}>
    {shown && (
      <FadeInView>
        <View style={styles.row}>
          <Picture source={icon} width={26} height={26} />
          <Text size={14} color={palette.white} style={styles.text}>
            {children}
          </Text>
        </View>
      </FadeInView>
    )}
  </View>
);

const styles = StyleSheet.create({
  box: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 12 },
  place: { minHeight: 46, justifyContent: 'center', paddingVertical: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  text: { flex: 1, lineHeight: 20 },
});
