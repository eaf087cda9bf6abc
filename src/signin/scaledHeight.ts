import { useWindowDimensions } from 'react-native';

/** How high the window is. Large letters leave as much room as a lower window does. */
export function useScaledHeight(): number {
  const { height, fontScale } = useWindowDimensions();
  return height / Math.max(1, fontScale);
}

/** Whether the friends fit at the foot of a window of this height. */
export const hasRoomForFriends = (height: number): boolean => height > 570;

/** On low windows text lies over the skyline. */
export const isShort = (height: number): boolean => height < 720;
