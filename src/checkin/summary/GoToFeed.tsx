import { StyleSheet } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

/** The way on, always at hand. */
export function GoToFeed({ onPress }: { onPress: () => void }) {
  const say = useSay();
  return (
    <Touch onPress={onPress} style={styles.button}>
      <Text font="bold" size={16} color={palette.white}>
        {say('GO TO ACTIVITY FEED', 'ไปที่หน้าฟีดกิจกรรม')}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 24,
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 6,
    backgroundColor: palette.lagoon,
    boxShadow: '0 4px 16px rgba(0, 0, 0, 0.3)',
  },
});
