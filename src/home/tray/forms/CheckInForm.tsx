import { StyleSheet, useWindowDimensions } from 'react-native';
import { Text, useTextLanguage } from '#/shared/common/Text';
import { useSay } from '#/shared/language';
import { useKeyboardShown } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { Body } from '../formParts';
import { ScoredBox } from '../ScoredBox';
import { ShareBar } from '../ShareBar';
import { isBlank, newScoredText } from '../texts';
import { useAnswerDraft } from '../useAnswerDraft';
import type { FormProps } from './formProps';

const create = () => ({ reply: newScoredText() });

/** Height of everything in the panel except the reply field. */
const OTHER_HEIGHT = 430;
/** Minimum height of the reply field, so that the question stays visible above the keyboard. */
const MIN_HEIGHT = 120;

/** Answers a colleague's check-in question. */
export function CheckInForm({ request: { key, name, record }, send }: FormProps) {
  const say = useSay();
  const { height } = useWindowDimensions();
  const typing = useKeyboardShown();
  const thai = useTextLanguage() === 'th';
  const answer = useAnswerDraft(key, create);
  const { reply } = answer.now.form;
  const { label_en, label_th } = record.question ?? {};

  const onSharePeerCheckin = () => {
    const { text, effort, toneAnalyse, openAITone } = reply.now;
    if (isBlank(text)) return answer.setError('text');
    send({
      answer: { feedback: text, toneAnalyse: openAITone ? toneAnalyse : '', effort: String(Math.round(effort)) },
    });
  };

  return (
    <>
      <Body>
        <Text size={16} color={palette.ink} fixed role="heading">
          {say(`${name} is checking in with you, asking`, `${name} แวะมาถามไถ่คุณว่า`)}
        </Text>
        <Text font="bold" size={20} color={palette.ink} fixed style={styles.question}>
          {thai ? label_th : label_en}
        </Text>
        <ScoredBox
          writing={reply}
          onChange={answer.edited}
          height={typing ? MIN_HEIGHT : Math.max(MIN_HEIGHT, height - OTHER_HEIGHT)}
          placeholder={say('Share your thoughts and feedback here', 'แบ่งปันความคิดและฟีดแบ็กของคุณที่นี่')}
        />
      </Body>
      <ShareBar answer={answer} label={say('SHARE FEEDBACK', 'แชร์ฟีดแบ็ก')} onPress={onSharePeerCheckin} />
    </>
  );
}

const styles = StyleSheet.create({ question: { marginBottom: 16 } });
