import type { ReactNode } from 'react';
import Animated, { FadeInDown } from 'react-native-reanimated';
import { useMotionEnabled } from '#/shared/common/useMotionEnabled';

/** Fades its children in from slightly below. */
export function FadeInView({ children }: { children: ReactNode }) {
  const animate = useMotionEnabled();
  return <Animated.View entering={animate ? FadeInDown.duration(300) : undefined}>{children}</Animated.View>;
}
