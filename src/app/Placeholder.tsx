import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

/** Stands in for a scene that is not built. */
export function Placeholder({ name }: { name: string }) {
  return (
    <View style={styles.page}>
      <Picture source={require('#/images/together.png')} width={169} height={137} />
      <Text font="black" size={20} color={palette.ink}>
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, backgroundColor: palette.mist },
});
