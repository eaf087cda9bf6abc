import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { useSay } from '#/shared/language';
import { useElapsed, useOnline } from '#/shared/scene/hooks';
import { palette } from '#/shared/style/palette';
import { Text } from './Text';

/** Milliseconds after which the user is told why nothing happens. */
const SLOW_MS = 5000;

/**
 * Says that the app waits for a server, once it has waited for some seconds. `NoConnectionBar` doesn't, because the
 * device is online.
 */
export function SlowConnectionNote({ style }: { style: StyleProp<TextStyle> }) {
  const say = useSay();
  const isSlow = useElapsed(SLOW_MS);
  const isOnline = useOnline();
  if (!isSlow || !isOnline) return null;
  return (
    <Text size={16} color={palette.white} role="status" style={[styles.note, style]}>
      {say('Waiting for the connection…', 'กำลังรอการเชื่อมต่อ…')}
    </Text>
  );
}

const styles = StyleSheet.create({ note: { textAlign: 'center' } });
