import { StyleSheet, View } from 'react-native';
import { SwitchWithText } from '#/shared/common/Switch';
import { useForm } from '#/shared/form/form';
import { useSay, type Wording } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import type { Draft } from '../draft';

type Setting = 'comments' | 'respondents' | 'reminder';

const settings: Readonly<Record<Setting, readonly [on: Wording, off: Wording]>> = {
  comments: [
    ['Comments enabled', 'เปิดรับความคิดเห็น'],
    ['Comments disabled', 'ปิดรับความคิดเห็น'],
  ],
  respondents: [
    ['Show respondents in results', 'แสดงชื่อผู้ตอบในผลลัพธ์'],
    ['Hide respondents in results', 'ซ่อนชื่อผู้ตอบในผลลัพธ์'],
  ],
  reminder: [
    ['Weekly Reminders on', 'เปิดการแจ้งเตือนรายสัปดาห์'],
    ['Weekly Reminders off', 'ปิดการแจ้งเตือนรายสัปดาห์'],
  ],
};

/** Switch for a setting of the post, labelled with its current state. */
export function OptionSwitch({ name }: { name: Setting }) {
  const say = useSay();
  const { draft, busy, change, begin } = useForm<Draft>();
  const [on, off] = settings[name];
  const flip = (value: boolean) => {
    if (busy) return;
    begin();
    change({ [name]: value });
  };
  return (
    <View style={styles.line}>
      <SwitchWithText
        label={say(...on)}
        value={draft[name]}
        onChange={flip}
        color={palette.night}
        offColor={palette.slate}
      >
        {say(...(draft[name] ? on : off))}
      </SwitchWithText>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 44, justifyContent: 'center' },
});
