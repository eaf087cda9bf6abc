import { useWindowDimensions } from 'react-native';
import { useSafeAreaTop } from '#/shared/scene/safeArea';
import { isIphoneX } from '#/shared/scene/windowHeight';

/** Where the lines over the sky begin, from the top of the window: tall phones have a camera there. */
export function useHeaderPositions() {
  const window = useWindowDimensions();
  const room = useSafeAreaTop();
  const tall = isIphoneX(window);
  const extra = window.height >= 900 ? 12 : 0;
  const header = Math.max(tall ? 46 + extra : 0, room);
  return { header, tabs: header + 48, distance: header + 93 };
}
