import { type ReactNode, useEffect, useRef, useState } from 'react';
import {
  Animated,
  PanResponder,
  type StyleProp,
  StyleSheet,
  useWindowDimensions,
  View,
  type ViewStyle,
} from 'react-native';
import { palette } from '#/shared/style/palette';
import { Over } from './Dialog';

interface Props {
  onClose: () => void;
  dim?: number;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** How far, or how fast, the sheet must be drawn down to close. */
const closing = { distance: 100, speed: 0.8 };

/** Rises from the foot of the screen; a swipe down from its top, a tap beside it or the back key closes it. */
export function Sheet({ onClose, dim, style, children }: Props) {
  const { height } = useWindowDimensions();
  const [top] = useState(() => new Animated.Value(height));
  const leave = useRef(onClose);
  leave.current = onClose;

  const [swipe] = useState(() => {
    const moveTo = (toValue: number) => Animated.timing(top, { toValue, duration: 250, useNativeDriver: true });
    const handlers = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onPanResponderMove: (_, { dy }) => top.setValue(Math.max(0, dy)),
      onPanResponderRelease: (_, { dy, vy }) => {
        if (dy > closing.distance || vy > closing.speed) moveTo(height).start(() => leave.current());
        else moveTo(0).start();
      },
    });
    return { rise: () => moveTo(0).start(), handlers: handlers.panHandlers };
  });
  useEffect(() => swipe.rise(), [swipe]);

  return (
    <Over dim={dim} onClose={onClose} onTapBeside={onClose}>
      <View style={styles.foot}>
        <Animated.View style={[styles.sheet, style, { transform: [{ translateY: top }] }]}>
          <View {...swipe.handlers} style={styles.handle}>
            <View style={styles.bar} />
          </View>
          {children}
        </Animated.View>
      </View>
    </Over>
  );
}

const styles = StyleSheet.create({
  foot: { flex: 1, alignSelf: 'stretch', justifyContent: 'flex-end', pointerEvents: 'box-none' },
  sheet: { maxHeight: '90%', borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: palette.white },
  handle: { height: 32, alignItems: 'center', justifyContent: 'center' },
  bar: { width: 40, height: 4, borderRadius: 2, backgroundColor: palette.fog },
});
