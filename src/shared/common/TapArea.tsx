import { useRef } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

/** Points that a finger may move during a tap. */
const TAP_SLOP = 10;

interface Props {
  onTap: () => void;
  /** Fills its parent by default. */
  style?: StyleProp<ViewStyle>;
}

/**
 * Area that responds to a tap, but not to a swipe, such as a backdrop. A `Pressable` also responds to a swipe that ends
 * inside it, and can get the focus: Enter would press it.
 */
export function TapArea({ onTap, style = StyleSheet.absoluteFill }: Props) {
  const start = useRef({ pageX: 0, pageY: 0 });
  return (
    <View
      aria-hidden
      collapsable={false}
      onStartShouldSetResponder={() => true}
      onResponderGrant={({ nativeEvent: { pageX, pageY } }) => {
        start.current = { pageX, pageY };
      }}
      onResponderRelease={({ nativeEvent: { pageX, pageY } }) => {
        if (Math.hypot(pageX - start.current.pageX, pageY - start.current.pageY) <= TAP_SLOP) onTap();
      }}
      style={style}
    />
  );
}
