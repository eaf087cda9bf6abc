import type { ReactNode } from 'react';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useMotionEnabled } from '#/shared/common/useMotionEnabled';

/** Comes in from a little below. */
export function FadeInView({ children }: { children: ReactNode }) {
  const animate = useMotionEnabled();
  return <Animated.View entering={animate ? FadeInDown.duration(300) : undefined}>{children}</Animated.View>;
}
