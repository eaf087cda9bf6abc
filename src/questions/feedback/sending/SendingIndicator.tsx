import { View } from 'react-native';
import { PendingIndicator } from '#/shared/common/PendingIndicator';
import { useSay, type Wording } from '#/shared/language';
import { palette } from '#/shared/style/palette';

/** What keeps the user from going on: a language service that reads the text, then the line. */
export type SendingStage = 'reading' | 'sending';

const words: Record<SendingStage, Wording> = {
  reading: ['Your words are still being read…', 'กำลังอ่านข้อความของคุณ…'],
  sending: [
    'The connection is slow. Your words are kept until they have arrived.',
    'การเชื่อมต่อช้า ข้อความของคุณจะถูกเก็บไว้จนกว่าจะส่งสำเร็จ',
  ],
};

export function SendingIndicator({ wait }: { wait: SendingStage }) {
  const say = useSay();
  return (
    <View style={{ marginTop: 10 }}>
      <PendingIndicator key={wait} color={palette.white}>
        {say(...words[wait])}
      </PendingIndicator>
    </View>
  );
}
