import { StyleSheet, View } from 'react-native';
import { Text } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';
import { hasRoomForFriends, isShort, useScaledHeight } from './scaledHeight';

/** Distance from the bottom of the window. */
function footOf(height: number): number {
  if (!hasRoomForFriends(height)) return 86;
  return isShort(height) ? 140 : 186;
}

/** Says what the user agrees to by pressing "Login". */
export function PolicyLine({ onOpen }: { onOpen: () => void }) {
  return (
    <View style={[styles.line, { marginBottom: footOf(useScaledHeight()) }]}>
      <Text size={13} color={palette.white} style={styles.text}>
        By pressing Login, you agree to our Terms and that you have read our{' '}
        <Text font="bold" role="link" onPress={onOpen} style={styles.link}>
          Data Use Policy
        </Text>
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 24, paddingHorizontal: 32 },
  text: { textAlign: 'center', lineHeight: 19 },
  link: { textDecorationLine: 'underline' },
});
