import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { picturesOf } from './pictures';

/** The podium with the houses in the order of a mission's result. */
export const Podium = ({ houses: [first, second, third] }: { houses: readonly string[] }) => (
  <View style={styles.podium}>
    <Picture source={require('#/images/battle_mode/podium.png')} width={218} height={125} />
    <Picture source={picturesOf(second).small} width={42} height={52} style={styles.second} />
    <Picture source={picturesOf(third).small} width={42} height={52} style={styles.third} />
    <Picture source={picturesOf(first).large} width={60} height={75} style={styles.first} />
  </View>
);

/** Positions of the champions on the podium. */
const styles = StyleSheet.create({
  podium: { width: 218, height: 125, alignSelf: 'center' },
  first: { position: 'absolute', left: 79, bottom: 113 },
  second: { position: 'absolute', left: 16, bottom: 87 },
  third: { position: 'absolute', left: 160, bottom: 71 },
});
