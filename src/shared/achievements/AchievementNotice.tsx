import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { preloadPictures } from '#/shared/common/preloadPictures';
import { Text, TextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

interface Notice {
  title: string;
  english: string;
  thai: string;
  picture: number;
}

const xp = require('#/images/ic_noti_xp.png');

const notices: readonly Notice[] = [
  {
    title: 'Perfect Week Streak',
    english: 'You’ve collected +2 XP for answering questions every day this week. Well done!',
    thai: 'คุณช่วยเพิ่ม +2 XP ให้กับบ้าน จากการมี Perfect Week Streak',
    picture: xp,
  },
  {
    title: 'Perfect Feedback',
    english: "You've collected +2 XP for your house for completing all the open-ended feedback this week. Well done!",
    thai: 'คุณช่วยเพิ่ม +2 XP ให้กับบ้าน จากการมี Perfect Feedback',
    picture: xp,
  },
  {
    title: 'Super Feedback Bonus!',
    english: 'Thank you for your effort to share detailed feedback. Here’s +1 bonus coin and +3 XP.',
    thai: 'ขอบคุณสำหรับความใส่ใจรายละเอียดในการเขียนฟีดแบ็ก รับโบนัสไปเลย +1 เหรียญ และ +3 XP',
    picture: require('#/images/tone_analyze/superfeedback_noti.png'),
  },
  {
    title: 'Super Recognition Boost!',
    english: 'Thank you for sharing great recognition. Cool down boosted by 2 days and +5 XP.',
    thai: 'ขอบคุณสำหรับการให้การชื่นชมที่น่าประทับใจ คุณได้ลดจำนวนวันที่ต้องรอเพื่อให้เหรียญอีกครั้งลง 2 วันและอีก +5 XP',
    picture: require('#/images/tone_analyze/powerup_noti.png'),
  },
];

interface Props {
  /** 0 for the week streak, 1 for all feedback of a week, 2 for detailed feedback, 3 for a great recognition. */
  type: number;
}

const pictureOf = (type: number) => notices[type]?.picture ?? xp;

export const preloadNotice = (type: number) => preloadPictures(pictureOf(type));

/** Content of an achievement's toast: its title and what it has earned. */
export function AchievementNotice({ type }: Props) {
  const say = useSay();
  const notice = notices[type];
  return (
    <View style={styles.card}>
      <Picture source={pictureOf(type)} width={52} height={52} />
      {notice && (
        <View style={styles.texts}>
          <TextLanguage.Provider value="en">
            <Text font="black" size={16} color={palette.ink}>
              {notice.title}
            </Text>
          </TextLanguage.Provider>
          <Text size={14} color={palette.ink}>
            {say(notice.english, notice.thai)}
          </Text>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flex: 1, gap: 2 },
});
