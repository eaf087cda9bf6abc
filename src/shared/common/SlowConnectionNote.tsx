import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { useElapsed, useOnline } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { Text, TextLanguage } from './Text';

/** Milliseconds after which the user is told why nothing happens. */
const SLOW_MS = 5000;

/**
 * Says that the app waits for a server, once it has waited for some seconds. `NoConnectionBar` doesn't, because the
 * device is online. Always in English, for the scenes before the user's language is known.
 */
export function SlowConnectionNote({ style }: { style: StyleProp<TextStyle> }) {
  const isSlow = useElapsed(SLOW_MS);
  const isOnline = useOnline();
  if (!isSlow || !isOnline) return null;
  return (
    <TextLanguage.Provider value="en">
      <Text size={16} color={palette.white} role="status" style={[styles.note, style]}>
        Waiting for the connection…
      </Text>
    </TextLanguage.Provider>
  );
}

const styles = StyleSheet.create({ note: { textAlign: 'center' } });
