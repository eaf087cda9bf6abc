import type { ReactNode } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';

const ANIMATION_TYPES = ['timing', 'spring', 'decay'] as const;

/** What every ring that fills takes. */
export interface RingProps {
  /** The filled share, from 0 to 1, or an animated one that the caller moves. */
  value?: number | Animated.Value;
  size?: number;
  thickness?: number;
  color?: string;
  /** Colour of the track under the arc. */
  unfilledColor?: string;
  /** How the arc moves to a new value; it jumps without it. */
  animationMethod?: (typeof ANIMATION_TYPES)[number];
  shouldAnimateFirstValue?: boolean;
  /** Called at every update. */
  onChange?: () => void;
  onChangeAnimationEnd?: Animated.EndCallback;
  style?: StyleProp<ViewStyle>;
  /** Stands in the middle. */
  children?: ReactNode;
}

type Manner = Pick<RingProps, 'animationMethod' | 'onChangeAnimationEnd'>;

/** Moves a ring's share to a new value, or sets it at once where no animation is asked for. */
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
