import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { palette } from '#/shared/style/palette';

/** Shows a reward's square picture in a wide frame, whose sides are filled with the picture's stretched left edge. */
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
