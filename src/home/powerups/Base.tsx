import { StyleSheet } from 'react-native';
import { Picture } from '#/shared/common/Picture';

/** The platform below the power-ups. It's shown before they have loaded. */
export const Base = () => (
  <Picture source={require('#/images/power_up/base.png')} width={270} height={70} style={styles.base} />
);

const styles = StyleSheet.create({ base: { position: 'absolute', bottom: 0, alignSelf: 'center' } });
