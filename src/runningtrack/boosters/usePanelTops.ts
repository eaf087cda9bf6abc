import { Platform, useWindowDimensions } from 'react-native';
import { isIphoneX } from '#/shared/scene/windowHeight';

/** Distance of the booster panels from the top: `activate` is below the pill, `runner` leaves room for the keyboard. */
export function usePanelTops() {
  const window = useWindowDimensions();
  const apple = Platform.OS === 'ios';
  if (!isIphoneX(window)) return { activate: apple ? 213 : 205, runner: apple ? 72 : 62 };
  return { activate: 223, runner: 82 + (window.height >= 900 ? 12 : 0) };
}
