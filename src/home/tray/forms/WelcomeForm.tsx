import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { inBackground } from '#/shared/inBackground';
import { useSay, type Wording } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { useUser } from '#/shared/user';
import { useAnswer } from '../Answer';
import { Body, Header, Question, TextBox } from '../formParts';
import { saveWelcomeTexts, type WelcomeTexts } from '../records';
import { ShareBar } from '../ShareBar';
import { isBlank } from '../texts';
import { useAnswerDraft } from '../useAnswerDraft';
import type { FormProps } from './formProps';

interface Field {
  name: keyof WelcomeTexts;
  title: Wording;
  /** Example text for the placeholder. */
  hint(firstname: string): Wording;
}

const fields: readonly Field[] = [
  {
    name: 'val_introduce',
    title: ['Share a quick personal introduction:', 'แนะนำตัวเองสั้นๆ :'],
    hint: (firstname) => [
      `Hi 👋 I’m ${firstname}! Here’s me in emojis: ♟🏀🍟📺📖`,
      `สวัสดี 👋 ชื่อ ${firstname}! ถ้าต้องแทนตัวเองด้วยอีโมจิ: ♟🏀🍟📺📖`,
    ],
  },
  {
    name: 'val_welcome_msg',
    title: ['A warm welcome message:', 'ข้อความต้อนรับ:'],
    hint: () => [
      'It’s great to have you with us. I’m excited to work with and learn from you.',
      'ดีใจและยินดีที่น้องมาทำงานด้วยกัน ตั้งตารอที่จะได้ทำงานและเติบโตไปด้วยกันจ้า',
    ],
  },
  {
    name: 'val_welcome_help',
    title: ['What can you help with?', 'อะไรที่คุณถนัดหรือสามารถช่วยแนะนำได้?'],
    hint: () => [
      'Reach out if you need help with design, user experience, or storytelling.',
      'ทักมาได้เลยนะ ถ้าเป็นเรื่องงานออกแบบ UX หรือพวกงานเล่าเรื่องต่างๆ',
    ],
  },
];

/** Three short texts that welcome a new colleague. */
export function WelcomeForm({ request: { key, name, remaining, record }, welcome, send }: FormProps) {
  const say = useSay();
  const user = useUser();
  const answer = useAnswerDraft(key, () => welcome);
  const texts = useAnswer(answer, (now) => now.form);
  const [firstname = ''] = name.split(' ');

  const onShareFeedbackWelcome = () => {
    const form = answer.now.form;
    if (Object.values(form).some(isBlank)) return answer.setError('text');
    inBackground(saveWelcomeTexts(form), 'The welcome texts were not stored for the next time');
    send({ coins: 3, answer: { email_to: record.email, ...form, team_name: user?.team ?? '' } });
  };

  return (
    <>
      <Header>
        {say(
          `Welcome ${firstname} to the ${record.team_name} team!`,
          `มาต้อนรับ ${firstname} สู่ทีม ${record.team_name} กัน!`,
        )}
      </Header>
      <Body>
        {fields.map(({ name: field, title, hint }) => (
          <View key={field} style={styles.field}>
            <Question>{say(...title)}</Question>
            <TextBox
              value={texts[field]}
              onChangeText={(text) => answer.change({ [field]: text })}
              onBlur={() => texts[field].trim() === '•' && answer.change({ [field]: '' })}
              placeholder={say(...hint(user?.firstname ?? ''))}
              aria-label={say(...title)}
            />
          </View>
        ))}
        <Text size={12} color={palette.slate} style={styles.remark}>
          {say(
            'Do not underestimate what a warm welcome, friendly hello, and lending a hand can do for someone new!',
            'อย่ามองข้ามความสำคัญของข้อความต้อนรับ การทักทายที่เป็นมิตร และการให้ความช่วยเหลือแก่คนใหม่ๆ ในที่ทำงาน!',
          )}
        </Text>
      </Body>
      <ShareBar
        answer={answer}
        label={say('DELIVER NOTE', 'ส่งเลย')}
        onPress={onShareFeedbackWelcome}
        earns={3}
        remaining={remaining}
      />
    </>
  );
}

const styles = StyleSheet.create({ field: { gap: 8 }, remark: { textAlign: 'center' } });
