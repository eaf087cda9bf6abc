import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { powerSkill } from '#/shared/powerSkills';
import { palette } from '#/shared/style/palette';
import type { Metric } from './metrics';

/** A metric's icon on its colour. Power skill icons have the same colour themselves, so they are tinted white. */
export const MetricIcon = ({ metric: { id, icon, color }, size }: { metric: Metric; size: number }) => (
  <View style={[styles.square, { width: size, height: size, borderRadius: size / 5, backgroundColor: color }]}>
    <Picture source={icon} width={0.65 * size} height={0.65 * size} tint={powerSkill(id) && palette.white} />
  </View>
);

const styles = StyleSheet.create({
  square: { alignItems: 'center', justifyContent: 'center' },
});
