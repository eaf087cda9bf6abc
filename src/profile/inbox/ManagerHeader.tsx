import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { readConfig, saveConfig } from '#/app/models/config';
import { store } from '#/app/store';
import { helperMsg } from '#/shared/actions';
import { Picture } from '#/shared/common/Picture';
import { CardCongrate } from '#/shared/common/StripButton';
import { EnglishOrThai, Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { darker, palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { faceOf, useReplyFigures } from './replyRate';

function Guide({ onRead }: { onRead: () => void }) {
  const say = useSay();
  return (
    <View style={styles.guide}>
      <Text font="bold" size={18} color={palette.ink}>
        Your Message Inbox
      </Text>
      <Text size={14} color={palette.ink} style={styles.text}>
        {say(
          'Feedback from your direct reports will appear here in your inbox. As a manager, your replies mean a lot! And it’s a great way to stay connected with your team 💕',
          'feedback จากลูกทีมของคุณจะแสดงใน inbox นี้-- ในฐานะหัวหน้าทีม การตอบกลับของคุณมีความหมายและสำคัญมาก ทั้งยังช่วยในการเชื่อมความสัมพันธ์ระหว่างคุณกับทีมอีกด้วย 💕',
        )}
      </Text>
      <Text size={14} color={palette.ink} style={styles.text}>
        {say(
          'We help you keep track of how many replies you’ve sent in total and your reply rate over the past 30 days.',
          'เราช่วย track จำนวนครั้งทั้งหมดที่คุณตอบกลับลูกทีม รวมถึง rate ในการตอบกลับในช่วง 30 วันที่ผ่านมา',
        )}
      </Text>
      <CardCongrate onPress={onRead} backgroundColor={palette.lagoon} borderColor={darker(palette.lagoon)}>
        OKAY, I GOT IT
      </CardCongrate>
    </View>
  );
}

/** The manager's reply rate, below an introduction to the inbox that is shown until the manager has confirmed it. */
export function ManagerHeader() {
  const say = useSay();
  const figures = useReplyFigures(useUser()?.email);
  const [guided, setGuided] = useState(() => readConfig('inboxGuide')?.value !== 1);
  function read(): void {
    saveConfig('inboxGuide', { value: 1 });
    setGuided(false);
  }
  return (
    <EnglishOrThai>
      <View style={styles.head}>
        {guided && <Guide onRead={read} />}
        <View style={styles.strip}>
          <Text font="bold" size={11} color={palette.slate}>
            {say('TOTAL', 'ทั้งหมด')}
          </Text>
          <Text font="bold" size={14} color={palette.ink}>
            {figures ? figures.total : '…'}
          </Text>
          <Picture source={require('#/images/profile_messages/ic_check.png')} width={16} height={16} />
          <View style={styles.divider} />
          <Text font="bold" size={11} color={palette.slate}>
            {say('REPLY RATE', 'อัตราการตอบกลับ')}
          </Text>
          <Text font="bold" size={14} color={palette.ink}>
            {figures ? `${figures.rate}%` : '…'}
          </Text>
          <Touch
            label={say('About your Reply Rate', 'เกี่ยวกับการอัตราตอบกลับ')}
            onPress={() => store.dispatch(helperMsg(true))}
          >
            <Picture source={require('#/images/profile_messages/ic_help.png')} width={16} height={16} />
          </Touch>
          {figures && <Picture source={faceOf(figures.rate)} width={24} height={24} style={styles.face} />}
        </View>
      </View>
    </EnglishOrThai>
  );
}

const styles = StyleSheet.create({
  head: { marginHorizontal: 12, marginTop: 12, borderRadius: 6, overflow: 'hidden', backgroundColor: palette.white },
  guide: { padding: 16, gap: 10 },
  text: { lineHeight: 21 },
  strip: {
    height: 38,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingHorizontal: 12,
    backgroundColor: '#F2F2F5',
  },
  divider: { width: 1, height: 18, marginHorizontal: 4, backgroundColor: palette.fog },
  face: { marginLeft: 'auto' },
});
