import { useEffect, useRef, useState } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { useTimers } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';

const RING = 24;
const CENTRE = 12;
const SLIDE = 25;

const useValue = (start: number) => useRef(new Animated.Value(start)).current;

const to = (value: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(value, { toValue, duration, useNativeDriver: true });

/** A ring slides out of the picture of the two friends and grows until its centre, now in the company's colour, is all there is. */
export function Intro({ color }: { color: string }) {
  const { width, height } = useWindowDimensions();
  const [growing, setGrowing] = useState(false);
  const after = useTimers();
  const leaving = useValue(0);
  const growth = useValue(1);
  const turned = useValue(0);
  const full = Math.max(100, Math.ceil((2 * Math.hypot(width, height)) / CENTRE));

  useEffect(() => {
    to(leaving, 1, 600).start();
    after(500, () => {
      setGrowing(true);
      Animated.parallel([to(growth, full, 2000), to(turned, 1, 1200)]).start();
    });
  }, [after, full, growth, leaving, turned]);

  const slide = leaving.interpolate({ inputRange: [0, 1], outputRange: [0, SLIDE] });
  const fading = leaving.interpolate({ inputRange: [0, 1], outputRange: [1, 0] });
  return (
    <View style={styles.stage}>
      <Animated.View style={{ transform: [{ translateX: slide }] }}>
        <Animated.View style={{ opacity: fading }}>
          <Picture source={require('#/images/together.png')} width={169} height={137} />
        </Animated.View>
        {!growing && (
          <View style={[styles.ring, styles.start]}>
            <View style={styles.centre} />
          </View>
        )}
      </Animated.View>
      {growing && (
        <Animated.View style={[styles.ring, styles.end, { transform: [{ scale: growth }] }]}>
          <View style={styles.centre}>
            <Animated.View style={[styles.colour, { backgroundColor: color, opacity: turned }]} />
          </View>
        </Animated.View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  stage: { position: 'absolute', width: 169, height: 137 },
  ring: {
    position: 'absolute',
    top: 15,
    width: RING,
    height: RING,
    borderRadius: RING / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: palette.white,
  },
  start: { left: 17 },
  end: { left: 17 + SLIDE },
  centre: {
    width: CENTRE,
    height: CENTRE,
    borderRadius: CENTRE / 2,
    overflow: 'hidden',
    backgroundColor: palette.deep,
  },
  colour: { flex: 1 },
});
