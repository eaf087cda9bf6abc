import { StyleSheet, View } from 'react-native';
import { Dialog, Paragraph } from '#/shared/common/Dialog';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay, type Wording } from '#/shared/language';
import { palette, signal } from '#/shared/style/palette';

const replies: readonly Wording[] = [
  ['I prefer not to answer, sorry.', 'ขอโทษนะ แต่ฉันขอไม่ตอบคำถามนี้'],
  ['I’ll be okay; I just wanted to let you know.', 'เดี๋ยวฉันก็จะโอเค แค่อยากบอกให้รู้ว่าตอนนี้ไม่โอเค'],
  ['I need help, but didn’t know how to ask.', 'ฉันอยากได้ความช่วยเหลือ แต่ไม่รู้ว่าจะพูดออกไปยังไง'],
];

const Heading = ({ children }: { children: string }) => (
  <Text font="bold" size={14} color={palette.ink} style={styles.heading}>
    {children}
  </Text>
);

function Option({ color, children, onPress }: { color: string; children: string; onPress(): void }) {
  return (
    <Touch onPress={onPress} style={[styles.option, { borderColor: color }]}>
      <Text font="medium" size={14} color={color} style={styles.reply}>
        {children}
      </Text>
      <Picture source={require('#/images/nav_next.png')} width={20} height={20} tint={color} />
    </Touch>
  );
}

interface Props {
  /** Whether the company allows messages to people other than the manager. */
  canWriteElsewhere: boolean;
  onReply(text: string): void;
  onWriteElsewhere(): void;
  onCancel(): void;
  onConfirm(): void;
}

/** Suggests short replies before a follow-up is skipped. */
export function FollowUpSkipDialog({ canWriteElsewhere, onReply, onWriteElsewhere, onCancel, onConfirm }: Props) {
  const say = useSay();
  return (
    <Dialog
      title="Skipping a Follow-up"
      onClose={onCancel}
      actions={[
        { label: say('CANCEL', 'ยกเลิก'), onPress: onCancel, quiet: true },
        { label: say('CONFIRM SKIP', 'ยืนยันกดข้าม'), onPress: onConfirm, color: palette.grape },
      ]}
    >
      <Paragraph>
        {say(
          'Please reconsider. Follow-up questions are important to building trust and understanding.',
          'ช่วยคิดอีกสักที เพราะคำถามต่อเนื่องเป็นสิ่งที่สำคัญในการสร้างความเชื่อใจและความเข้าใจ',
        )}
      </Paragraph>
      <Heading>{say('Suggested replies', 'แนะนำการตอบกลับ')}</Heading>
      <View style={styles.options}>
        {replies.map((reply) => (
          <Option key={reply[0]} color={palette.grape} onPress={() => onReply(say(...reply))}>
            {say(...reply)}
          </Option>
        ))}
      </View>
      {canWriteElsewhere && (
        <>
          <Heading>{say('Other options', 'ตัวเลือกอื่น')}</Heading>
          <Option color={signal.red} onPress={onWriteElsewhere}>
            {say('Send a message to someone else', 'ส่งข้อความหาคนอื่นแทน')}
          </Option>
        </>
      )}
    </Dialog>
  );
}

const styles = StyleSheet.create({
  heading: { marginTop: 4, marginBottom: -4 },
  options: { gap: 8 },
  option: {
    minHeight: 54,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingVertical: 6,
    paddingLeft: 14,
    paddingRight: 8,
    borderWidth: 1,
    borderRadius: 4,
  },
  reply: { flex: 1, lineHeight: 19 },
});
