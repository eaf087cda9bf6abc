import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Picture } from '#/shared/common/Picture';
import { ScrollAboveKeyboard } from '#/shared/scene/ScrollAboveKeyboard';
import { palette } from '#/shared/style/palette';
import { hasRoomForFriends, isShort, useScaledHeight } from './scaledHeight';

/**
 * Background of the sign-in scenes: an evening sky with the
 * characters at its bottom. The content scrolls on short screens.
 */
export function FriendsBackdrop({ children }: { children: ReactNode }) {
  const height = useScaledHeight();
  return (
    <LinearGradient colors={['#8A4BE8', palette.violet, '#3F5BF0']} style={styles.sky}>
      {hasRoomForFriends(height) && (
        <View style={styles.foot}>
          <Picture
            source={require('#/images/bg_login_new.png')}
            width="100%"
            height={170}
            fit="cover"
            style={isShort(height) && styles.faint}
          />
          <Picture source={require('#/images/login_character.png')} width={300} height={120} style={styles.friends} />
        </View>
      )}
      <ScrollAboveKeyboard contentContainerStyle={styles.page}>{children}</ScrollAboveKeyboard>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  sky: { flex: 1 },
  page: { flexGrow: 1 },
  foot: { position: 'absolute', left: 0, right: 0, bottom: 0, height: 170, pointerEvents: 'none' },
  faint: { opacity: 0.35 },
  friends: { position: 'absolute', bottom: 0, alignSelf: 'center' },
});
