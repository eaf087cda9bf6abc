import { StyleSheet } from 'react-native';
import { Picture } from '#/shared/common/Picture';

/** What the power-ups stand on; it is there before them. */
export const Base = () => (
  <Picture source={require('#/images/power_up/base.png')} width={270} height={70} style={styles.base} />
);

const styles = StyleSheet.create({ base: { position: 'absolute', bottom: 0, alignSelf: 'center' } });
