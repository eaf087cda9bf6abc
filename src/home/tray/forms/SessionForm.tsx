import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { currentUser, useUser } from '#/shared/user';
import { useAnswer } from '../Answer';
import { strength } from '../colours';
import { Body, Header, Question } from '../formParts';
import { ScoredBox } from '../ScoredBox';
import { ShareBar } from '../ShareBar';
import { isBlank, newScoredText, tonesOf } from '../texts';
import { useAnswerDraft } from '../useAnswerDraft';
import type { FormProps } from './formProps';
import { affordableTip, TIPS } from './tips';

const create = () => ({ feedback: newScoredText(), tip: undefined as number | undefined });

/** Feedback for the host of a session, with an optional tip in coins. */
export function SessionForm({ request: { key, name, remaining, record }, send }: FormProps) {
  const say = useSay();
  const answer = useAnswerDraft(key, create);
  const { feedback } = answer.now.form;

  const onShareFeedbackSession = () => {
    const { text, openAITone } = feedback.now;
    if (isBlank(text)) return answer.setError('text');
    const coin = affordableTip(answer.now.form.tip, currentUser()?.coin);
    const { id, title, email: email_to } = record;
    send({
      coins: -coin,
      answer: { title, id, email_to, feedback: text, coin },
      tones: tonesOf(feedback, `${id}-${email_to}`, 'sessionfeedback', { rating: openAITone?.rating ?? '' }),
    });
  };

  return (
    <>
      <Header>University Session Feedback</Header>
      <Body>
        <Question>Please provide feedback about the “{record.title}” session:</Question>
        <ScoredBox
          writing={feedback}
          onChange={answer.edited}
          placeholder="Positive feedback helps reinforce what they should continue doing. Make sure to focus as much on the effort as results."
        />
        <Question>How many coins do you want to gift {name}?</Question>
        <Tips chosen={useAnswer(answer, (now) => now.form.tip)} onPick={(tip) => answer.change({ tip })} />
      </Body>
      <ShareBar
        answer={answer}
        label={say('SHARE FEEDBACK', 'แชร์ฟีดแบ็ก')}
        onPress={onShareFeedbackSession}
        remaining={remaining}
      />
    </>
  );
}

interface TipsProps {
  chosen: number | undefined;
  onPick(tip: number | undefined): void;
}

function Tips({ chosen, onPick }: TipsProps) {
  const say = useSay();
  const balance = useUser()?.coin ?? 0;
  // Always a quarter of the row, even if the balance covers fewer tips.
  const width = (useWindowDimensions().width - 84) / 4;
  return (
    <View role="radiogroup" style={styles.tips}>
      {TIPS.filter((tip) => tip <= Math.max(0, balance)).map((tip) => {
        const isChosen = tip === chosen;
        return (
          <Touch
            key={tip}
            role="radio"
            chosen={isChosen}
            label={say(`${tip} coins`, `${tip} เหรียญ`)}
            onPress={() => onPick(isChosen ? undefined : tip)}
            style={[styles.tip, { width }, isChosen && styles.chosen]}
          >
            <Text font="bold" size={13} color={palette.slate}>
              {tip}
            </Text>
            <View style={[styles.coin, isChosen && styles.gold]} />
          </Touch>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  tips: { flexDirection: 'row', gap: 12 },
  tip: {
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: palette.smoke,
    backgroundColor: palette.white,
  },
  chosen: { borderColor: strength },
  coin: { width: 12, height: 12, borderRadius: 6, backgroundColor: palette.fog },
  gold: { backgroundColor: palette.sun },
});
