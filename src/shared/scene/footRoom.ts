import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useKeyboardShown } from './hooks';

/** How far from the foot controls end: clear of an iPhone's home line, unless the keyboard lies over that. */
export function useFootRoom(): number {
  const { bottom } = useSafeAreaInsets();
  return useKeyboardShown() ? 0 : bottom;
}
