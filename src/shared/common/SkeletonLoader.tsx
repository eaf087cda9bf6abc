import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { loadingLabel } from './Spinner';

const twoLines = [88, 118];

/**
 * Placeholder for a text that is loading: a shimmering line for each of `margins`, which say how much narrower than the
 * window the line is.
 */
export function SkeletonLoader({ margins = twoLines }: { margins?: readonly number[] }) {
  const say = useSay();
  const { width } = useWindowDimensions();
  const [progress] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const shimmer = Animated.timing(progress, {
      toValue: 1,
      duration: 1000,
      easing: Easing.linear,
      useNativeDriver: true,
    });
    const endless = Animated.loop(shimmer);
    endless.start();
    return () => endless.stop();
  }, [progress]);
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [-200, 200] });
  return (
    <View accessible role="progressbar" aria-label={say(...loadingLabel)} style={styles.lines}>
      {margins.map((margin, index) => (
        <View key={index} style={[styles.line, { width: width - margin }]}>
          <Animated.View style={{ transform: [{ translateX }] }}>
            <LinearGradient
              colors={[palette.mist, palette.fog, palette.mist]}
              start={{ x: 0, y: 0 }}
              end={{ x: 1, y: 0 }}
              style={styles.band}
            />
          </Animated.View>
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { justifyContent: 'center' },
  line: { height: 18, marginTop: 6, borderRadius: 4, backgroundColor: palette.mist, overflow: 'hidden' },
  band: { height: 18 },
});
