import { useSafeAreaInsets } from 'react-native-safe-area-context';

const LEAST = 36;
const UNDER_STATUS_BAR = 12;

/** How far from the top a scene's controls stand: clear of what the phone shows there. */
export const useTopRoom = (): number => Math.max(LEAST, useSafeAreaInsets().top + UNDER_STATUS_BAR);
