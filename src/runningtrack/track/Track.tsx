import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { timeOfDay } from '#/shared/sky/timeOfDay';
import type { PanelProps } from '../panels';
import { skies } from '../sky/skies';

/** The lanes below the crowd, on which the user runs between the two next to them. */
export function Track(_: PanelProps) {
  const [lanes] = useState(() => skies[timeOfDay()].track);
  return (
    <View style={styles.track}>
      <Picture source={lanes} width="100%" height={HIGH} fit="fill" steady />
    </View>
  );
}

const HIGH = 115;

const styles = StyleSheet.create({
  track: { height: HIGH },
});
