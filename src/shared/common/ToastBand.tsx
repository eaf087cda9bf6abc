import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { isMotionEnabled } from './useMotionEnabled';

/**
 * Fades in. For a message with a button; `Toast` is for a text. Browsers animate it with CSS: `Animated` would add 30 KB
 * to the first download.
 */
export const ToastBand = ({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) => (
  <View style={[style, isMotionEnabled() && styles.fade]}>{children}</View>
);

const styles = StyleSheet.create({
  // React Native for Web turns it into a CSS animation.
  fade: { animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } }, animationDuration: '800ms' } as ViewStyle,
});
