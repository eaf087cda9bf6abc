import { StyleSheet } from 'react-native';
import { Picture } from '#/shared/common/Picture';

/** The town at the foot of every page of the check-in. */
export const Skyline = () => (
  <Picture source={require('#/images/City_flat.png')} width="100%" height={145} fit="cover" style={styles.skyline} />
);

const styles = StyleSheet.create({ skyline: { position: 'absolute', bottom: 0 } });
