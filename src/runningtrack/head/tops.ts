import { useWindowDimensions } from 'react-native';
import { isIphoneX } from '#/shared/scene/windowHeight';

/** Where the lines over the sky begin, from the top of the window: tall phones have a camera there. */
export function useTops() {
  const window = useWindowDimensions();
  const tall = isIphoneX(window);
  const extra = window.height >= 900 ? 12 : 0;
  const header = tall ? 46 + extra : 36;
  return { header, tabs: header + 48, distance: header + 93 };
}
