import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

interface Props {
  /** Where the clouds begin to cover, counted from the top of the window. */
  top: number;
  children: ReactNode;
}

/** The feed's place: what scrolls up in it fades before it reaches the header's clouds, whatever sky is behind. */
export const BelowClouds = ({ top, children }: Props) => <View style={[styles.feed, { top }]}>{children}</View>;

const styles = StyleSheet.create({
  feed: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    // React Native knows no masks, browsers do.
    maskImage: 'linear-gradient(transparent 12px, #000 44px)',
  } as ViewStyle,
});
