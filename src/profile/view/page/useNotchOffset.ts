import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Points of the top inset that need no extra offset, because a notch that deep fits between the buttons. */
const FREE_INSET = 34;

/** Returns how much lower the buttons at the top are on a device with a large top inset. */
export const useNotchOffset = (): number => Math.max(0, useSafeAreaInsets().top - FREE_INSET);
