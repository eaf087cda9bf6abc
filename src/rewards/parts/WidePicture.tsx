import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { palette } from '#/shared/style/palette';

/** The square picture of a reward in a wide frame: its left edge is drawn out over the whole width. */
export const WidePicture = ({ source, style }: { source: string; style: StyleProp<ViewStyle> }) => (
  <View style={[styles.frame, style]}>
    <Picture source={source} width="100%" height="100%" fit="fill" style={styles.ground} />
    <Picture source={source} style={StyleSheet.absoluteFill} />
  </View>
);

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: palette.mist },
  ground: { transform: [{ scaleX: 60 }], transformOrigin: 'left' },
});
