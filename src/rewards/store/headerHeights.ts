import { Platform } from 'react-native';

interface Window {
  width: number;
  height: number;
}

/** Room for the status bar of tall phones. */
function extraOf({ width, height }: Window): number {
  if (Platform.OS === 'ios') return Math.max(width, height) >= 812 ? 20 : 0;
  if (Platform.OS !== 'android' || height < 812) return 0;
  return height >= 900 ? 36 : 20;
}

/** The header whole and on one line, and where the films over its figures begin. */
export function headerHeights(window: Window) {
  const extra = extraOf(window);
  return { full: 167 + extra, low: 86 + extra, filmTop: { full: 110 + extra, low: 44 + extra } };
}
