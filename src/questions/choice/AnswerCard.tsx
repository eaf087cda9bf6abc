import Animated, { css } from 'react-native-reanimated';
import { useAppSelector } from '#/app/store';
import { CardQuiz } from '#/shared/common/RaisedButton';

const comeIn = css.keyframes({
  from: { opacity: 0, transform: [{ translateY: 200 }] },
  to: { opacity: 1, transform: [{ translateY: 0 }] },
});

const flyOut = css.keyframes({
  from: { opacity: 1, transform: [{ translateX: 0 }, { skewX: '0deg' }] },
  to: { opacity: 0, transform: [{ translateX: -720 }, { skewX: '45deg' }] },
});

const pulse = css.keyframes({
  '0%': { transform: [{ scale: 1 }] },
  '80%': { transform: [{ scale: 1.2 }] },
  '100%': { transform: [{ scale: 1 }] },
});

const COMING = 500;

/** Milliseconds between two cards that come in. */
export const STAGGER = 100;

/** Until the last of so many cards stands. */
export const comingTime = (cards: number): number => COMING + (cards - 1) * STAGGER;

interface Props {
  /** Its place among the answers, from 0. */
  index: number;
  text: string;
  /** "coins", or gems. */
  genus?: string;
  points: string;
  /** How long the card waits for the ones above it, in milliseconds. */
  delay: number;
  state: 'coming' | 'standing' | 'leaving' | 'chosen';
  onAnswer: (index: number) => void;
}

/** An answer that moves in and out. The platform moves it, so a busy phone cannot make it stutter. */
export function AnswerCard({ index, text, genus, points, delay, state, onAnswer }: Props) {
  const language = useAppSelector((app) => app.main.language);
  const card = (
    <CardQuiz onPress={() => onAnswer(index)} language={language} pointType={genus} pointVal={points}>
      {text}
    </CardQuiz>
  );
  const leaving = state === 'leaving' || state === 'chosen';
  const motion = leaving
    ? { animationName: flyOut, animationDuration: 300, animationTimingFunction: 'ease-in' as const }
    : { animationName: comeIn, animationDuration: COMING, animationTimingFunction: 'ease-out' as const };
  return (
    <Animated.View style={state !== 'standing' && { ...motion, animationDelay: delay, animationFillMode: 'both' }}>
      <Animated.View style={state === 'chosen' && { animationName: pulse, animationDuration: 500 }}>
        {card}
      </Animated.View>
    </Animated.View>
  );
}
