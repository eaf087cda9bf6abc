import { memo, useDeferredValue, useEffect, useRef } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { SlideInRight } from 'react-native-reanimated';
import { ProgressCircle } from '#/questions/coach/ProgressCircle';
import { Film, type FilmControls } from '#/shared/common/Film';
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

const EffortRing = memo(({ effort, color, emoji }: { effort: number; color: string; emoji: string }) => {
  const animate = useAnimate();
  return (
    <ProgressCircle
      value={effort / 100}
      size={48}
      color={color}
      unfilledColor="#5C3EEB"
      animationMethod={animate ? 'timing' : undefined}
      shouldAnimateFirstValue={animate}
    >
      <Text size={24} color="#000000" fixed>
        {emoji}
      </Text>
    </ProgressCircle>
  );
});

/** Follows the text when there is time: the letters come first. */
function Ring({ writing, skill }: { writing: Writing; skill?: string }) {
  const effort = useWriting(writing, (written) => written.effort);
  const emoji = useWriting(writing, (written) => written.emojiTone);
  const color = useWriting(writing, (written) =>
    lacksSkill(written, skill) ? NOT_CONVINCING : written.animated_color,
  );
  return (
    <EffortRing effort={useDeferredValue(effort)} color={useDeferredValue(color)} emoji={useDeferredValue(emoji)} />
  );
}

interface ReadyFilmProps {
  shown: boolean;
  load: () => Promise<{ default: object }>;
  loop?: boolean;
  size: number;
}

/** A film that is drawn ahead of its moment: building it would hold up the letter that brings it on. */
function ReadyFilm({ shown, size, ...film }: ReadyFilmProps) {
  const player = useRef<FilmControls>(null);
  useEffect(() => (shown ? player.current?.play() : player.current?.reset()), [shown]);
  return <Film ref={player} {...film} width={size} height={size} style={[styles.film, !shown && styles.unseen]} />;
}

/** Turns when it appears, and again when the rating changes. */
function BonusCoin({ writing, shown }: { writing: Writing; shown: boolean }) {
  const rating = useWriting(writing, (written) => written.openAITone?.rating);
  return <ReadyFilm key={rating} shown={shown} load={() => import('#/animations/spin-coin-4.json')} size={48} />;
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
  const flying = bonus && sent;
  const entering = useAnimate() ? SlideInRight.duration(300) : undefined;
  return (
    <Animated.View entering={entering} style={styles.place}>
      <ReadyFilm shown={full && !flying} load={() => import('#/animations/tone-effect.json')} loop size={74} />
      {flying ? (
        <Film
          load={() => import('#/animations/spin-coin-6.json')}
          autoPlay
          width={48}
          height={80}
          style={styles.leaving}
        />
      ) : (
        <Touch label="Communications Coach" onPress={onPress} style={styles.button}>
          {!followUp && <BonusCoin writing={writing} shown={bonus} />}
          {!bonus && <Ring writing={writing} skill={skill} />}
        </Touch>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  place: { position: 'absolute', top: -32, right: -37, width: 74, height: 74 },
  film: { position: 'absolute' },
  unseen: { opacity: 0 },
  button: { width: 74, height: 74, alignItems: 'center', justifyContent: 'center' },
  leaving: { position: 'absolute', left: 13, bottom: 13 },
});
