import { useSafeAreaInsets } from 'react-native-safe-area-context';

export const LEAST_ROOM = 36;
const UNDER_STATUS_BAR = 12;

/** How far from the top a scene's controls stand: clear of what the phone shows there. */
export const useTopRoom = (): number => Math.max(LEAST_ROOM, useSafeAreaInsets().top + UNDER_STATUS_BAR);
