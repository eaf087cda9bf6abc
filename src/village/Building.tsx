import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Touch } from '#/shared/common/Touch';
import type { BuildingImages } from '#/shared/houses';
import type { Box } from './layout';
import { placeOf, SightView } from './SightView';

interface Props {
  label: string;
  place: Box;
  sight: BuildingImages;
  lower?: number;
  /** Without it, the building is only a picture. */
  onPress?: () => void;
  /** Shown behind the building, and over it. */
  behind?: ReactNode;
  children?: ReactNode;
}

/** A building of the village that the user can enter. */
export const Building = ({ label, place, sight, lower, onPress, behind, children }: Props) => (
  <View style={[placeOf(place), styles.place]}>
    {behind}
    {onPress ? (
      <Touch label={label} onPress={onPress} style={styles.whole}>
        <SightView sight={sight} lower={lower} />
      </Touch>
    ) : (
      <SightView sight={sight} lower={lower} />
    )}
    <View style={styles.over}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  place: { pointerEvents: 'box-none' },
  whole: { width: '100%', height: '100%' },
  over: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
