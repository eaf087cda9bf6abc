import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { timeOfDay } from '#/shared/sky/timeOfDay';
import { useClock } from '#/shared/time/clock';
import { useWeather } from '#/shared/weather/here';
import { layout } from './layout';

/** The map's picture for this time of day, with rain or snow. */
export function Ground() {
  const weather = useWeather();
  const sheet = weather === 'Snow' ? layout.snow : weather.startsWith('Rainy') ? layout.rain : undefined;
  return (
    <View style={styles.ground}>
      <Picture source={layout.maps[useClock(timeOfDay)]} width="100%" height="100%" steady />
      {sheet !== undefined && <Picture source={sheet} width="100%" height="100%" style={StyleSheet.absoluteFill} />}
    </View>
  );
}

// Slightly larger than the map: if its edge is between two pixels, the dark background would show through.
const styles = StyleSheet.create({ ground: { position: 'absolute', inset: -4, pointerEvents: 'none' } });
