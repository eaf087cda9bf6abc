import { StyleSheet } from 'react-native';
import { Text } from '#/shared/common/Text';
import { Touch } from '#/shared/common/Touch';
import { useSay } from '#/shared/language';
import { palette } from '#/shared/style/palette';

export function BackStep({ onPress }: { onPress: () => void }) {
  const say = useSay();
  return (
    <Touch onPress={onPress} style={styles.button}>
      <Text font="black" size={16} color={palette.white}>
        {say('BACK', 'กลับ')}
      </Text>
    </Touch>
  );
}

const styles = StyleSheet.create({
  button: {
    height: 50,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 6,
    borderColor: palette.white,
  },
});
