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

const ENTRANCE_MS = 500;

/** Milliseconds between the entrances of two cards. */
export const STAGGER_MS = 100;

/** Milliseconds until the last card has entered. */
export const comingTime = (cards: number): number => ENTRANCE_MS + (cards - 1) * STAGGER_MS;

interface Props {
  index: number;
  text: string;
  /** "coins" or "gems". */
  genus?: string;
  points: string;
  /** Milliseconds until the card starts to move. */
  delay: number;
  state: 'coming' | 'standing' | 'leaving' | 'chosen';
  onAnswer: (index: number) => void;
}

/** An answer that slides in and out. Uses CSS animations, which stay smooth while JavaScript is busy. */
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
    : { animationName: comeIn, animationDuration: ENTRANCE_MS, animationTimingFunction: 'ease-out' as const };
  return (
    <Animated.View style={state !== 'standing' && { ...motion, animationDelay: delay, animationFillMode: 'both' }}>
      <Animated.View style={state === 'chosen' && { animationName: pulse, animationDuration: 500 }}>
        {card}
      </Animated.View>
    </Animated.View>
  );
}
