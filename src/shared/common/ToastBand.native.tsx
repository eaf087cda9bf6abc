import { type ReactNode, useEffect, useState } from 'react';
import { Animated, type StyleProp, type ViewStyle } from 'react-native';
import { isMotionEnabled } from './useMotionEnabled';

const FADE_MS = 800;

export function ToastBand({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const [opacity] = useState(() => new Animated.Value(isMotionEnabled() ? 0 : 1));
  useEffect(
    () => Animated.timing(opacity, { toValue: 1, duration: FADE_MS, useNativeDriver: true }).start(),
    [opacity],
  );
  return <Animated.View style={[style, { opacity }]}>{children}</Animated.View>;
}
