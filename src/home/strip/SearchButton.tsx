import { StyleSheet, useWindowDimensions } from 'react-native';
import { open } from '#/app/router';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';
import { offsets } from '../frame/layout';

/** Leads to any colleague. */
export function SearchButton() {
  const window = useWindowDimensions();
  const say = useSay();
  return (
    <Touch onPress={() => open('searchprofile')} style={[styles.button, { top: offsets(window).search }]}>
      <Picture source={require('#/images/home/ic_search.png')} width={18} height={18} tint={palette.white} />
      <Text size={12} color={palette.white}>
        {say('Check in with someone', 'แวะถามไถ่ชีวิตเพื่อนร่วมงาน')}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: 50,
    right: 50,
    height: 30,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 8,
    gap: 4,
    borderRadius: 15,
    // Cards pass below it.
    backgroundColor: palette.ink,
  },
});
