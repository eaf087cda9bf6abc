import { StyleSheet } from 'react-native';
import Animated, { SlideInRight } from 'react-native-reanimated';
import { ProgressCircle } from '#/questions/coach/ProgressCircle';
import { Film } from '#/shared/common/Film';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useAnimate } from '#/shared/common/useAnimate';
import { useWriting } from '../writing/useWriting';
import type { Writing, Written } from '../writing/Writing';

const NOT_CONVINCING = 'rgb(255, 82, 0)';

const isFull = ({ effort }: Written) => effort >= 100;
const isThoughtful = ({ openAITone }: Written) => (openAITone?.rating ?? 0) > 1;

/** A long text under one's name that its skill does not show in is told so by the ring. */
const lacksSkill = (written: Written, skill?: string) =>
  Boolean(skill && written.isOn && written.openAITone && isFull(written) && !isThoughtful(written));

function Ring({ writing, skill }: { writing: Writing; skill?: string }) {
  const effort = useWriting(writing, (written) => written.effort);
  const emoji = useWriting(writing, (written) => written.emojiTone);
  const color = useWriting(writing, (written) =>
    lacksSkill(written, skill) ? NOT_CONVINCING : written.animated_color,
  );
  return (
    <ProgressCircle
      value={effort / 100}
      size={48}
      color={color}
      unfilledColor="#5C3EEB"
      animationMethod="timing"
      shouldAnimateFirstValue
    >
      <Text size={24} color="#000000" fixed>
        {emoji}
      </Text>
    </ProgressCircle>
  );
}

/** Turns when it appears, and again when the rating changes. */
function BonusCoin({ writing }: { writing: Writing }) {
  const rating = useWriting(writing, (written) => written.openAITone?.rating);
  return <Film key={rating} load={() => import('#/animations/spin-coin-4.json')} autoPlay width={48} height={48} />;
}

interface Props {
  writing: Writing;
  /** Follow-ups show no bonus coin. */
  followUp: boolean;
  /** Key of the skill that the question trains. */
  skill?: string;
  /** The answer is sent: its bonus coin leaves for the balance. */
  sent: boolean;
  onPress(): void;
}

/** How good the text is so far, at the corner of its field. A press opens the coach. */
export function ToneView({ writing, followUp, skill, sent, onPress }: Props) {
  const full = useWriting(writing, isFull);
  const bonus = useWriting(writing, (written) => !followUp && written.isOn && isFull(written) && isThoughtful(written));
  const entering = useAnimate() ? SlideInRight.duration(300) : undefined;
  return (
    <Animated.View entering={entering} style={styles.place}>
      {full && !(bonus && sent) && (
        <Film
          load={() => import('#/animations/tone-effect.json')}
          loop
          autoPlay
          width={74}
          height={74}
          style={styles.effect}
        />
      )}
      {bonus && sent ? (
        <Film
          load={() => import('#/animations/spin-coin-6.json')}
          autoPlay
          width={48}
          height={80}
          style={styles.leaving}
        />
      ) : (
        <Touch label="Communications Coach" onPress={onPress} style={styles.button}>
          {bonus ? <BonusCoin writing={writing} /> : <Ring writing={writing} skill={skill} />}
        </Touch>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: -32, right: -37, width: 74, height: 74 },
  effect: { position: 'absolute' },
  button: { width: 74, height: 74, alignItems: 'center', justifyContent: 'center' },
  leaving: { position: 'absolute', left: 13, bottom: 13 },
});
