import { Animated, StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  /** Filled share of the circle, from 0 to 1. */
  fraction: Animated.Value;
  size: number;
  /** Style of the circle: a border for a ring, a background for a disc. */
  circle: ViewStyle;
}

/**
 * Circle that fills clockwise from 12 o'clock. It consists of two half circles that rotate out of a clipped area, so
 * that the animation only changes two rotations.
 */
export function CircularProgress({ fraction, size, circle }: Props) {
  const turn = (inputRange: number[], outputRange: string[]) => ({
    transform: [{ rotate: fraction.interpolate({ inputRange, outputRange, extrapolate: 'clamp' }) }],
  });
  const window: ViewStyle = { width: size / 2, height: size, overflow: 'hidden' };
  const half = (rotation: ReturnType<typeof turn>) => (
    <Animated.View style={[{ width: size, height: size }, rotation]}>
      <View style={window}>
        <View style={[{ width: size, height: size, borderRadius: size / 2 }, circle]} />
      </View>
    </Animated.View>
  );
  return (
    <View style={styles.row}>
      <View style={window}>{half(turn([0.5, 1], ['-180deg', '0deg']))}</View>
      <View style={[window, styles.mirrored]}>{half(turn([0, 0.5], ['180deg', '0deg']))}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', pointerEvents: 'none' },
  mirrored: { transform: [{ scaleX: -1 }] },
});
