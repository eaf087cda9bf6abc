import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import type { BuildingImages } from '#/shared/houses';
import { timeOfDay } from '#/shared/sky/timeOfDay';
import { useClock } from '#/shared/time/clock';
import { useWeather } from '#/shared/weather/here';
import type { Box } from './layout';

export const placeOf = ([width, height, top, left]: Box): ViewStyle => ({
  position: 'absolute',
  width,
  height,
  top,
  left,
});

interface Props {
  sight: BuildingImages;
  /** Points by which the picture is moved down. */
  lower?: number;
  style?: StyleProp<ViewStyle>;
}

/** Fills its box with the picture for this time of day and weather. */
export function SightView({ sight: { day, night, snow }, lower = 0, style }: Props) {
  const isNight = useClock(timeOfDay) === 'night';
  const snows = useWeather() === 'Snow';
  return (
    <View style={[styles.whole, { top: lower, bottom: -lower }, style]}>
      <Picture source={isNight ? night : day} width="100%" height="100%" />
      {snows && <Picture source={snow} width="100%" height="100%" style={styles.whole} />}
    </View>
  );
}

const styles = StyleSheet.create({ whole: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
