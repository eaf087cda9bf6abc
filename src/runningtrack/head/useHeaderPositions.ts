import { useWindowDimensions } from 'react-native';
import { useSafeAreaTop } from '#/shared/scene/safeArea';
import { isIphoneX } from '#/shared/scene/windowHeight';

/** Distances of the texts above the sky from the top of the window. Tall phones have a camera there. */
export function useHeaderPositions() {
  const window = useWindowDimensions();
  const room = useSafeAreaTop();
  const tall = isIphoneX(window);
  const extra = window.height >= 900 ? 12 : 0;
  const header = Math.max(tall ? 46 + extra : 0, room);
  return { header, tabs: header + 48, distance: header + 93 };
}
