import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet } from 'react-native';

/** Height of the fade. A page needs at least this padding at its end, so that its last line can leave the fade. */
export const FOOT_FADE = 24;

/**
 * Fades out the text that scrolls under the buttons at the bottom of a page. Render it in the view of the buttons, with
 * that view's colour.
 */
export const FootFade = ({ color }: { color: string }) => (
  <LinearGradient colors={[`${color}00`, color]} style={styles.fade} />
);

const styles = StyleSheet.create({
  fade: { position: 'absolute', left: 0, right: 0, top: -FOOT_FADE, height: FOOT_FADE, pointerEvents: 'none' },
});
