import { LinearGradient } from 'expo-linear-gradient';
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, { FadeIn } from 'react-native-reanimated';

interface Point {
  x: number;
  y: number;
}

interface GradientProps {
  color1: string;
  color2: string;
  start?: Point;
  end?: Point;
  style?: StyleProp<ViewStyle>;
}

/** Gradient from the top right corner to a point at three quarters of the bottom edge. */
export function GradientHelper({ color1, color2, start, end, style = StyleSheet.absoluteFill }: GradientProps) {
  return (
    <LinearGradient
      colors={[color1, color2]}
      locations={[0, 0.8]}
      start={start ?? { x: 1, y: 0 }}
      end={end ?? { x: 0.75, y: 1 }}
      style={style}
    />
  );
}

type Colors = readonly [light: string, dark: string];

interface Props {
  colors: Colors;
  style?: StyleProp<ViewStyle>;
}

const same = (a: Colors, b: Colors) => a[0] === b[0] && a[1] === b[1];

/** Background of a page. New colours fade in over the old ones. */
export function AnimatedGradient({ colors, style = StyleSheet.absoluteFill }: Props) {
  const [{ shown, before }, setShown] = useState<{ shown: Colors; before?: Colors }>({ shown: colors });
  if (!same(shown, colors)) setShown({ shown: colors, before: shown });
  return (
    <View style={style}>
      {before && <GradientHelper color1={before[0]} color2={before[1]} />}
      <Animated.View key={shown.join()} entering={before && FadeIn.duration(500)} style={StyleSheet.absoluteFill}>
        <GradientHelper color1={shown[0]} color2={shown[1]} />
      </Animated.View>
    </View>
  );
}
