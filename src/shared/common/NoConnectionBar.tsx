import { StyleSheet } from 'react-native';
import { useOnline } from '#/shared/scene/hooks';
import { palette, signal } from '#/shared/style/palette';
import { Text, TextLanguage } from './Text';
import { ToldView } from './told';

/** Lies over the bottom of a scene while the phone has no connection. English for everybody. */
export function NoConnectionBar() {
  if (useOnline()) return null;
  return (
    <ToldView role="status" style={styles.bar}>
      <TextLanguage.Provider value="en">
        <Text size={16} color={palette.white} style={styles.message}>
          No Internet Connection…
        </Text>
        <Text size={16} color={signal.amber}>
          Retrying...
        </Text>
      </TextLanguage.Provider>
    </ToldView>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 52,
    paddingHorizontal: 24,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: '#343434',
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
  },
  message: { flex: 1 },
});
