import { useRef, useState } from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { Picture } from '#/shared/common/Picture';
import { sliderProps } from '#/shared/common/sliderProps';
import { palette } from '#/shared/style/palette';
import { faceOf } from './faces';

const HIGHEST = 10;
const THUMB = 70;
/** Space at both ends of the track, so that the face can be dragged by either half there. */
const OVERHANG = THUMB / 2;

interface Props {
  /** Undefined until the user has moved the face. */
  value: number | undefined;
  onChange(value: number): void;
  label: string;
}

/** Slider from 0 to 10, with a face as its thumb. */
export function FaceSlider({ value, onChange, label }: Props) {
  const [width, setWidth] = useState(0);
  /** X position of the slider on the page. Known from the first touch on. */
  const left = useRef(0);
  const moveTo = (x: number) => onChange(Math.round(Math.min(Math.max((x - OVERHANG) / (width || 1), 0), 1) * HIGHEST));
  const thumbX = ((value ?? 0) / HIGHEST) * width;
  return (
    <View
      onStartShouldSetResponder={() => true}
      onResponderTerminationRequest={() => false}
      onResponderGrant={({ nativeEvent: { pageX, locationX } }) => {
        left.current = pageX - locationX;
        moveTo(locationX);
      }}
      onResponderMove={({ nativeEvent: { pageX } }) => moveTo(pageX - left.current)}
      onLayout={({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width - 2 * OVERHANG)}
      role="slider"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={HIGHEST}
      aria-valuenow={value}
      {...sliderProps((step) => onChange(Math.min(Math.max((value ?? 0) + step, 0), HIGHEST)))}
      style={styles.slider}
    >
      <View style={styles.track} />
      <View style={[styles.track, styles.filled, { width: thumbX }]} />
      <Animated.View style={[styles.thumb, gliding, { transform: [{ translateX: thumbX }] }]}>
        <Picture source={faceOf(value)} width={52} height={52} />
      </Animated.View>
    </View>
  );
}

const gliding = { transitionProperty: 'transform', transitionDuration: 120 } as const;

const track = { position: 'absolute', left: OVERHANG, height: 6, borderRadius: 3, pointerEvents: 'none' } as const;

const styles = StyleSheet.create({
  slider: { height: THUMB, marginHorizontal: 40 - OVERHANG, justifyContent: 'center', cursor: 'pointer' },
  track: { ...track, right: OVERHANG, backgroundColor: 'rgba(255, 255, 255, 0.35)' },
  filled: { right: undefined, backgroundColor: palette.white },
  thumb: {
    position: 'absolute',
    left: 0,
    width: THUMB,
    height: THUMB,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
