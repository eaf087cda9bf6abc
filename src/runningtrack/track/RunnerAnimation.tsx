import { memo } from 'react';
import Animated from 'react-native-reanimated';
import { Picture } from '#/shared/common/Picture';
import { useMotionEnabled } from '#/shared/common/useMotionEnabled';

interface Props {
  picture: string;
  size: number;
  /** Milliseconds per step. Different for each runner, so that they don't move in sync. */
  step: number;
}

/** Animated runner. Memoized, so that new distances don't restart the animation. */
export const RunnerAnimation = memo(function RunnerAnimation({ picture, size, step }: Props) {
  const motionEnabled = useMotionEnabled();
  return (
    <Animated.View style={motionEnabled && { ...running, animationDuration: step }}>
      <Picture source={picture} width={size} height={size} />
    </Animated.View>
  );
});

const running = {
  animationName: {
    from: { transform: [{ translateY: 0 }, { rotate: '-2deg' }] },
    '25%': { transform: [{ translateY: -4 }, { rotate: '0deg' }] },
    '50%': { transform: [{ translateY: 0 }, { rotate: '2deg' }] },
    '75%': { transform: [{ translateY: -4 }, { rotate: '0deg' }] },
    to: { transform: [{ translateY: 0 }, { rotate: '-2deg' }] },
  },
  animationTimingFunction: 'ease-in-out',
  animationIterationCount: 'infinite',
} as const;
