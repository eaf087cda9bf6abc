import { useSafeAreaInsets } from 'react-native-safe-area-context';

/** Half of a notch reaches between the controls at the top of a scene; by the rest they move down. */
const BETWEEN = 34;

/** How much lower the controls at the top stand on this phone. */
export const useNotchOffset = (): number => Math.max(0, useSafeAreaInsets().top - BETWEEN);
