import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { nameIn } from '#/shared/language/nameIn';
import { useRecord } from '#/shared/reading';
import { readUser } from '#/shared/records/user';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import type { Thread } from '../thread';
import { TitledText } from './MessageText';
import { Foot, Head } from './Sender';

/** A colleague's feedback: the older, shorter form. */
export function QuickFeedback({ thread }: { thread: Thread }) {
  const say = useSay();
  const language = useTextLanguage();
  const isUser = useUser()?.email === thread.email_to;
  const { record: receiver } = useRecord(readUser, isUser ? undefined : thread.email_to);
  const name = isUser ? 'you' : (receiver?.firstname ?? thread.to_name ?? '');
  const about = isUser ? 'เรื่องที่คุณ' : `เรื่องที่ ${name} `;
  const { line1_en = '', line2_en = '', line1_th, line2_th = '' } = thread.suggest ?? {};
  const excels = thread.excels ?? [];
  return (
    <>
      <Head thread={thread}>Quick Feedback from {thread.email_name}</Head>
      <View style={styles.rating}>
        <Picture source={require('#/images/profile_messages/ic_star_yellow.png')} width={20} height={20} />
        <Text font="bold" size={14} color={palette.ink} style={styles.words}>
          {language === 'th' && line1_th ? line1_th + line2_th : `${line1_en} ${line2_en}`.trim()}
        </Text>
      </View>
      <TitledText title={say(`What ${name} did that was great:`, `${about}ทำได้ดี:`)}>{thread.great}</TitledText>
      <TitledText title={say(`What ${name} could improve on:`, `${about}น่าจะปรับปรุงให้ดีขึ้นได้อีก:`)}>
        {thread.improve}
      </TitledText>
      {excels.length > 0 && (
        <View style={styles.excels}>
          <Text font="bold" size={13} color={palette.ink}>
            {say(`What ${name} excelled at:`, `${about}เก่งและโดดเด่น:`)}
          </Text>
          <View style={styles.chips}>
            {excels.map((skill) => (
              <View key={skill.key ?? skill.name} style={styles.chip}>
                <Text size={12} color={palette.white}>
                  {nameIn(skill, language)}
                </Text>
              </View>
            ))}
          </View>
        </View>
      )}
      <Foot thread={thread} />
    </>
  );
}

const styles = StyleSheet.create({
  rating: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 12,
    borderWidth: 1,
    borderRadius: 6,
    borderColor: palette.fog,
  },
  words: { flex: 1 },
  excels: { gap: 8 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 6 },
  chip: { paddingHorizontal: 10, paddingVertical: 5, borderRadius: 12, backgroundColor: palette.lagoon },
});
