import { useMemo } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Picture } from '#/shared/common/Picture';
import { palette } from '#/shared/style/palette';

const CENTRE_SIZE = 12;
/** Milliseconds until the ring has left the picture and begins to grow. */
const RING_DELAY_MS = 500;

const sliding = {
  animationName: { from: { transform: [{ translateX: 0 }] }, to: { transform: [{ translateX: 25 }] } },
  animationDuration: 600,
  animationFillMode: 'both',
} as const;

const fading = {
  animationName: { from: { opacity: 1 }, to: { opacity: 0 } },
  animationDuration: 600,
  animationFillMode: 'both',
} as const;

const colouring = {
  animationName: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDelay: RING_DELAY_MS,
  animationDuration: 1200,
  animationFillMode: 'both',
} as const;

const growingTo = (scale: number) =>
  ({
    animationName: { from: { transform: [{ scale: 1 }] }, to: { transform: [{ scale }] } },
    animationDelay: RING_DELAY_MS,
    animationDuration: 2000,
    animationTimingFunction: 'ease-in-out',
    animationFillMode: 'both',
  }) as const;

/**
 * Continues the picture of the launch screen. Once the company's colour has loaded, a ring leaves the two friends and
 * grows until its centre, in that colour, fills the screen.
 */
export function Intro({ color }: { color?: string }) {
  const { width, height } = useWindowDimensions();
  const growing = useMemo(
    () => growingTo(Math.max(100, Math.ceil((2 * Math.hypot(width, height)) / CENTRE_SIZE))),
    [width, height],
  );
  return (
    <Animated.View style={[styles.stage, color && sliding]}>
      <Animated.View style={color && fading}>
        <Picture source={require('#/images/together.png')} width={169} height={137} steady />
      </Animated.View>
      {color && (
        <Animated.View style={[styles.ring, growing]}>
          <View style={styles.centre}>
            <Animated.View style={[styles.colour, { backgroundColor: color }, colouring]} />
          </View>
        </Animated.View>
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  stage: { position: 'absolute', width: 169, height: 137 },
  ring: {
    position: 'absolute',
    top: 15,
    left: 17,
    width: 2 * CENTRE_SIZE,
    height: 2 * CENTRE_SIZE,
    borderRadius: CENTRE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.white,
  },
  centre: {
    width: CENTRE_SIZE,
    height: CENTRE_SIZE,
    borderRadius: CENTRE_SIZE / 2,
    overflow: 'hidden',
    backgroundColor: palette.deep,
  },
  colour: { flex: 1 },
});
