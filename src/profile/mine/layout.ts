import { Platform } from 'react-native';

/** Heights of the header over a scrolled list and over one at its top. Phones whose status bar covers more get more. */
export function headerHeights({ width, height }: { width: number; height: number }): { full: number; low: number } {
  const extra = Platform.OS === 'ios' && Math.max(width, height) >= 812 ? 20 : 0;
  return { full: 167 + extra, low: 86 + extra };
}

/** Android puts a strip between header and tabs of its tallest phones. */
export const stripHeight = (height: number): number => (Platform.OS === 'android' && height >= 900 ? 36 : 0);
