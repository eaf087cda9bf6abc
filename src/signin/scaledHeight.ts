import { useWindowDimensions } from 'react-native';

/** Height of the window divided by the font scale, because larger text needs more space. */
export function useScaledHeight(): number {
  const { height, fontScale } = useWindowDimensions();
  return height / Math.max(1, fontScale);
}

/** Whether a window of this height has space for the characters at its bottom. */
export const hasRoomForFriends = (height: number): boolean => height > 570;

/** Whether the window is so short that text covers the skyline. */
export const isShort = (height: number): boolean => height < 720;
