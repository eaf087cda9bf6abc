import { View } from 'react-native';
import { PendingIndicator } from '#/shared/common/PendingIndicator';
import { useSay, type Wording } from '#/shared/language';
import { palette } from '#/shared/style/palette';

/** What the user waits for: a language model that rates the text (`reading`), then the server (`sending`). */
export type SendingStage = 'reading' | 'sending';

const words: Record<SendingStage, Wording> = {
  reading: ['Still checking your message…', 'กำลังอ่านข้อความของคุณ…'],
  sending: [
    'The connection is slow. Your message is saved until it can be sent.',
    'การเชื่อมต่อช้า ข้อความของคุณจะถูกเก็บไว้จนกว่าจะส่งสำเร็จ',
  ],
};

export function SendingIndicator({ stage }: { stage: SendingStage }) {
  const say = useSay();
  return (
    <View style={{ marginTop: 10 }}>
      <PendingIndicator key={stage} color={palette.white}>
        {say(...words[stage])}
      </PendingIndicator>
    </View>
  );
}
