import { StyleSheet, useWindowDimensions } from 'react-native';
import { open } from '#/app/router';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { offsets } from '../frame/layout';
import { closedTrayWidth } from '../tray/faceLayout';

const MARGIN = 50;

/**
 * Opens the search for colleagues. `faces` is the number of faces in the tray, which cover the right end of the button:
 * its text ends before them.
 */
export function SearchButton({ faces }: { faces: number }) {
  const window = useWindowDimensions();
  const say = useSay();
  const covered = Math.max(0, closedTrayWidth(faces, window.width) - MARGIN);
  return (
    <Touch
      onPress={() => open('searchprofile')}
      style={[styles.button, { top: offsets(window).search, paddingRight: covered + 8 }]}
    >
      <Picture source={require('#/images/home/ic_search.png')} width={18} height={18} tint={palette.white} />
      <Text size={12} color={palette.white} numberOfLines={1} style={styles.text}>
        {say('Check in with someone', 'แวะถามไถ่ชีวิตเพื่อนร่วมงาน')}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: MARGIN,
    right: MARGIN,
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 8,
    gap: 4,
    borderRadius: 15,
    // Opaque, because cards scroll below it.
    backgroundColor: palette.ink,
  },
  text: { flexShrink: 1 },
});
