import { StyleSheet, View } from 'react-native';
import { Text, TextLanguage } from '#/shared/common/Text';
import { palette } from '#/shared/style/palette';

/** Earned experience on a green diamond. */
export const XpBadge = ({ children }: { children: string }) => (
  <View style={styles.room}>
    <View style={styles.diamond} />
    <TextLanguage.Provider value="en">
      <Text font="black" size={children.length > 4 ? 9 : 12} color={palette.white} fixed>
        {children}
      </Text>
    </TextLanguage.Provider>
  </View>
);

const styles = StyleSheet.create({
  room: { width: 42, height: 42, alignItems: 'center', justifyContent: 'center' },
  diamond: {
    position: 'absolute',
    width: 30,
    height: 30,
    borderRadius: 5,
    backgroundColor: '#2E7D4F',
    transform: [{ rotate: '45deg' }],
  },
});
