import { StyleSheet, View } from 'react-native';
import { open } from '#/app/router';
import { CloseTouch } from '#/shared/common/CloseTouch';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { skyTextShadow } from '../sky/skyTextShadow';
import { useHeaderPositions } from './useHeaderPositions';

interface Props {
  /** The page has been scrolled: only the close button stays. */
  scrolled: boolean;
  onClose: () => void;
}

export function Header({ scrolled, onClose }: Props) {
  const say = useSay();
  return (
    <View style={[styles.row, { top: useHeaderPositions().header }]}>
      <CloseTouch onPress={onClose}>
        <Picture
          source={
            scrolled
              ? require('#/images/running_track/round_close_onscroll.png')
              : require('#/images/ic_expand_close.png')
          }
          width={32}
          height={32}
        />
      </CloseTouch>
      {!scrolled && (
        <>
          <Text size={18} color={palette.white} fixed role="heading" style={styles.title}>
            {say('Running Track', 'รันนิ่งแทร็ก')}
          </Text>
          <Touch label={say('Add runners', 'เพิ่มนักวิ่ง')} onPress={() => open('addrunnersfollow')}>
            <Picture source={require('#/images/running_track/ic_add_pin.png')} width={28} height={28} />
          </Touch>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    // Rendered before the track that it covers, so that Tab and screen readers reach it first.
    zIndex: 1,
    left: 16,
    right: 14,
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    pointerEvents: 'box-none',
  },
  title: { flex: 1, textAlign: 'center', ...skyTextShadow },
});
