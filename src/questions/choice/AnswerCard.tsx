import type { ReactNode } from 'react';
import Animated, { css } from 'react-native-reanimated';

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

interface Props {
  /** How long the card waits for the ones above it, in milliseconds. */
  delay: number;
  state: 'hidden' | 'coming' | 'standing' | 'leaving' | 'chosen';
  children: ReactNode;
}

/** Moves an answer in and out. The platform does it, so a busy phone cannot make it stutter. */
export function AnswerCard({ delay, state, children }: Props) {
  if (state === 'hidden') return <Animated.View style={{ opacity: 0 }}>{children}</Animated.View>;
  const leaving = state === 'leaving' || state === 'chosen';
  const motion = leaving
    ? { animationName: flyOut, animationDuration: 300, animationTimingFunction: 'ease-in' as const }
    : { animationName: comeIn, animationDuration: 500, animationTimingFunction: 'ease-out' as const };
  return (
    <Animated.View style={state !== 'standing' && { ...motion, animationDelay: delay, animationFillMode: 'both' }}>
      <Animated.View style={state === 'chosen' && { animationName: pulse, animationDuration: 500 }}>
        {children}
      </Animated.View>
    </Animated.View>
  );
}
