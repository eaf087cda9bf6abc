import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { timeOfDay } from '#/shared/sky/timeOfDay';
import { useClock } from '#/shared/time/clock';
import { useWeather } from '#/shared/weather/here';
import { layout } from './layout';

/** The land at this hour, with what has fallen on it. */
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

// Somewhat larger than the map: its edge may lie between two pixels, and let the dark behind it through.
const styles = StyleSheet.create({ ground: { position: 'absolute', inset: -4, pointerEvents: 'none' } });
