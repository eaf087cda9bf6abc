import { Platform } from 'react-native';
import { isIphoneX } from '#/shared/scene/windowHeight';

const extraOf = (height: number) => (Platform.OS !== 'ios' && height >= 900 ? 16 : 0);

/** Where the areas of the home scene begin, counted from the top of the window. */
export function offsets(window: { width: number; height: number }) {
  const tall = isIphoneX(window);
  const extra = extraOf(window.height);
  const from = (low: number, high: number) => (tall ? high + extra : low);
  return {
    // The feed's cards come out from under the clouds.
    clouds: from(76, 93),
    feed: from(110, 125),
    search: from(91, 111),
    tray: from(84, 94),
    trayOpen: from(40, 60),
    trayPanel: from(115, 135),
    persistentNotice: from(70, 90),
    coins: from(40, 60),
    notices: from(6, 36),
  };
}
