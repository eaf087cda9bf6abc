import { useRef, useState } from 'react';
import { Animated, PanResponder, StyleSheet, View, type ViewStyle } from 'react-native';
import { palette } from '#/shared/style/palette';
import { Picture } from './Picture';
import { Spinner } from './Spinner';

interface Props {
  address: string;
  /** It became larger than its place, or fits it again. */
  onZoom: (zoomed: boolean) => void;
  onClose: () => void;
}

const [LARGEST, FAR_DOWN, TAP] = [4, 100, 6];

/** The browser leafs through the pictures and leaves every other gesture to them. */
const touches = (zoomed: boolean) => ({ touchAction: zoomed ? 'none' : 'pan-x' }) as ViewStyle;

type Fingers = readonly { pageX: number; pageY: number }[];
const span = ([a, b]: Fingers) => (a && b ? Math.hypot(a.pageX - b.pageX, a.pageY - b.pageY) : 0);

export function ZoomedPicture({ address, onZoom, onClose }: Props) {
  const [loaded, setLoaded] = useState(false);
  const [zoomed, setZoomed] = useState(false);
  const latest = useRef({ onZoom, onClose });
  latest.current = { onZoom, onClose };

  const [place] = useState(() => {
    const scale = new Animated.Value(1);
    const at = new Animated.ValueXY();
    /** Where it rests between two gestures, and the fingers' distance when they came down. */
    const rest = { scale: 1, x: 0, y: 0 };
    let [now, apart] = [1, 0];

    const settle = () => {
      const large = rest.scale > 1.05;
      if (!large) {
        Object.assign(rest, { scale: 1, x: 0, y: 0 });
        Animated.spring(scale, { toValue: 1, useNativeDriver: true }).start();
        Animated.spring(at, { toValue: { x: 0, y: 0 }, useNativeDriver: true }).start();
      }
      setZoomed(large);
      latest.current.onZoom(large);
    };
    const hand = PanResponder.create({
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponderCapture: ({ nativeEvent }, { dx, dy }) =>
        nativeEvent.touches.length === 2 || rest.scale > 1 || dy > Math.abs(dx) + TAP,
      // The pages may take a sideways swipe, as long as the picture is not held larger.
      onPanResponderTerminationRequest: () => rest.scale === 1 && apart === 0,
      onPanResponderMove: ({ nativeEvent }, { dx, dy }) => {
        const distance = span(nativeEvent.touches);
        if (distance && !apart) apart = distance;
        if (distance) now = Math.max(1, Math.min(LARGEST, (rest.scale * distance) / apart));
        scale.setValue(now);
        at.setValue(now > 1 ? { x: rest.x + dx, y: rest.y + dy } : { x: 0, y: Math.max(0, dy) });
      },
      onPanResponderRelease: (_, { dx, dy }) => {
        const pinched = apart > 0;
        apart = 0;
        if (!pinched && rest.scale === 1 && (dy > FAR_DOWN || Math.hypot(dx, dy) < TAP)) latest.current.onClose();
        else {
          Object.assign(rest, { scale: now, x: rest.x + dx, y: rest.y + dy });
          settle();
        }
      },
      onPanResponderTerminate: () => {
        apart = 0;
        settle();
      },
    });
    return { hand: hand.panHandlers, style: { transform: [...at.getTranslateTransform(), { scale }] } };
  });

  return (
    <View {...place.hand} style={[styles.fill, touches(zoomed)]}>
      {!loaded && <Spinner color={palette.white} />}
      <Animated.View style={[StyleSheet.absoluteFill, place.style]}>
        <Picture source={address} width="100%" height="100%" onLoad={() => setLoaded(true)} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
