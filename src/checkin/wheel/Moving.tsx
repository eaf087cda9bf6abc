import type { ComponentProps } from 'react';
import Animated, { SlideInDown, SlideInLeft, SlideOutDown, SlideOutRight } from 'react-native-reanimated';
import { useAnimate } from '#/shared/common/useAnimate';

export const moves = {
  rise: SlideInDown.duration(500).delay(200),
  riseSlowly: SlideInDown.duration(1000),
  fromLeft: SlideInLeft.duration(1000),
  toRight: SlideOutRight.duration(700),
  sink: SlideOutDown.duration(2800),
};

/** Comes and goes with a movement, unless the user wants things to stand still. */
export function Moving({ entering, exiting, ...rest }: ComponentProps<typeof Animated.View>) {
  const animate = useAnimate();
  return <Animated.View entering={animate ? entering : undefined} exiting={animate ? exiting : undefined} {...rest} />;
}
