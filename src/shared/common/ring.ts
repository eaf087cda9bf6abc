import type { ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

const ANIMATION_TYPES = ['timing', 'spring', 'decay'] as const;

/** Props that all progress rings share. */
export interface RingProps {
  /** Filled share from 0 to 1, or an `Animated.Value` that the caller animates. */
  value?: number | Animated.Value;
  size?: number;
  thickness?: number;
  color?: string;
  /** Colour of the track under the arc. */
  unfilledColor?: string;
  /** Animation to a new value. Without it the ring jumps there. */
  animationMethod?: (typeof ANIMATION_TYPES)[number];
  shouldAnimateFirstValue?: boolean;
  /** Called at every update. */
  onChange?: () => void;
  onChangeAnimationEnd?: Animated.EndCallback;
  style?: StyleProp<ViewStyle>;
  /** Shown in the middle of the ring. */
  children?: ReactNode;
}

type Manner = Pick<RingProps, 'animationMethod' | 'onChangeAnimationEnd'>;

/** Animates a ring to a new value, or sets it at once without `animationMethod`. */
export function animateProgress(
  share: Animated.Value,
  toValue: number,
  { animationMethod, onChangeAnimationEnd }: Manner,
  config: object,
): void {
  if (!animationMethod || !ANIMATION_TYPES.includes(animationMethod)) return share.setValue(toValue);
  const animation = Animated[animationMethod](share, { toValue, velocity: 0, useNativeDriver: true, ...config });
  animation.start(onChangeAnimationEnd);
}
