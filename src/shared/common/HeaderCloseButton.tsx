import { StyleSheet } from 'react-native';
import { palette } from '#/shared/style/palette';
import { CloseTouch } from './CloseTouch';
import { Picture } from './Picture';

/** White close button for the header of a scene, as large as the `BackButton`. */
export const HeaderCloseButton = ({ onPress }: { onPress: () => void }) => (
  <CloseTouch onPress={onPress} style={styles.close}>
    <Picture source={require('#/images/ic_close2_24px.png')} width={24} height={24} tint={palette.white} />
  </CloseTouch>
);

const styles = StyleSheet.create({ close: { padding: 4 } });
